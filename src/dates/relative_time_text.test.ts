import { afterEach, expect, it } from "vitest";
import { loadLanguage } from "../l10n/language";
import { dateTimeToCalendarSystem } from "./calendar_date_time";
import { setOfficialHijriMonths } from "./official_hijri_calendar";
import { relativeTimeText } from "./relative_time_text";
import { translatedRelativeTimeText } from "./translated_relative_time_text";

const timeZone = process.env.TZ;
afterEach(async () => {
  if (timeZone === undefined) delete process.env.TZ;
  else process.env.TZ = timeZone;
  setOfficialHijriMonths([]);
  await loadLanguage("fa");
});

const now = () => new Date(2024, 4, 15, 11, 0, 30);
const onMay = (day: number, hour = 11, minute = 0, second = 0) =>
  new Date(2024, 4, day, hour, minute, second);

it.each([
  [onMay(15 - 720), "2 سال پیش"],
  [onMay(15 - 719), "یک سال پیش"],
  [onMay(15 - 360), "یک سال پیش"],
  [onMay(15 - 359), "11 ماه پیش"],
  [onMay(15 - 30), "یک ماه پیش"],
  [onMay(15 - 29), "29 روز پیش"],
  [onMay(14, 11), "دیروز"],
  [onMay(16, 12), "فردا"],
  [onMay(14, 23, 59), "11 ساعت پیش"],
  [onMay(15, 10), "یک ساعت پیش"],
  [onMay(15, 10, 58), "2 دقیقه پیش"],
  [onMay(15, 11, 59), "58 دقیقه بعد"],
  [onMay(15, 11, 0, 29), "لحظاتی پیش"],
  [onMay(15, 11, 0, 30), "به‌زودی"],
])("tells how far %s lies from 2024-05-15 11:00:30", (dateTime, text) => {
  expect(relativeTimeText(dateTimeToCalendarSystem("Shamsi", dateTime), now())).toBe(text);
});

it("counts the days where the user is", () => {
  // 01:00 and 05:00 on the same morning in Tehran lie on two days in universal time.
  process.env.TZ = "Asia/Tehran";
  const date = dateTimeToCalendarSystem("Shamsi", new Date(2024, 4, 15, 1));
  expect(relativeTimeText(date, new Date(2024, 4, 15, 5))).toBe("4 ساعت پیش");
  expect(relativeTimeText(date, new Date(2024, 4, 16, 1, 30))).toBe("دیروز");
});

it.each([
  ["en", "Gregorian", "3 days ago"],
  ["ur", "Gregorian", "3 دن پہلے"],
  ["ar", "Hijri", "منذ 3 يوم"],
] as const)("speaks the language of the app: %s", async (language, system, text) => {
  await loadLanguage(language);
  expect(relativeTimeText(dateTimeToCalendarSystem(system, onMay(12)), now())).toBe(text);
});

it("tells the hours of an official lunar date, also in an announced month", async () => {
  await loadLanguage("ar");
  setOfficialHijriMonths([{ year: 1445, month: 11, countDays: 29, lastDay: 2460469 }]);
  const date = dateTimeToCalendarSystem("Hijri", onMay(15, 8));
  expect(relativeTimeText(date, now())).toBe("منذ 3 ساعة");
});

it.each([
  [new Date(2023, 11, 31, 23, 58), new Date(2024, 0, 1, 0, 1), "3 دقیقه پیش"],
  [new Date(2023, 11, 31, 23, 0), new Date(2024, 0, 1, 1, 0), "دو ساعت قبل"],
  [onMay(13), now(), "۲ روز پیش"],
  [onMay(16, 12), now(), "فردا"],
  [onMay(15, 12, 1), now(), "یک ساعت بعد"],
  [new Date(2024, 0, 31), new Date(2024, 1, 1), "دیروز"],
  [new Date(2024, 2, 15), now(), "2 ماه پیش"],
  [new Date(2022, 4, 16), now(), "1 سال پیش"],
  [new Date(2027, 4, 15, 12), now(), "3 سال بعد"],
])("tells in words of the app how far %s lies from %s", (dateTime, from, text) => {
  expect(translatedRelativeTimeText(dateTime, from)).toBe(text);
});
