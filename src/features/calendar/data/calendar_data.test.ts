import { beforeEach, expect, it, vi } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startTestSession } from "../../../../service/start_test_session";
import { assetDatabases } from "../../../core/database/asset_databases";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { DataSyncManager } from "../../../core/sync/data_sync_manager";
import { deviceRecord } from "../../../core/sync/device_record";
import { initCalendarDate } from "../../../dates/calendar_date";
import { calendars } from "../../../dates/calendars";
import { setOfficialHijriMonths } from "../../../dates/official_hijri_calendar";
import { calendarChanges } from "./calendar_changes";
import { loadDayActs } from "./day_acts";
import { loadNarrations } from "./narrations";
import { loadDayOccasions, loadDaySpouseOccasions, loadMonthHolidays } from "./occasions";
import { ensureOfficialHijriMonths } from "./official_hijri_months";
import { calendarEventsSync } from "./sync_calendar_events";
import { narrationsSync } from "./sync_narrations";
import { religiousPracticesSync } from "./sync_religious_practices";

/** By a part of its path: what the service answers, in place of the stand-in's answer. */
let answers: Record<string, unknown>;
let requests: Request[];
const run = { since: 0, startedAt: 1 };

beforeEach(async () => {
  vi.useFakeTimers({ now: new Date(2026, 2, 21, 12), toFake: ["Date"] });
  setOfficialHijriMonths([]);
  answers = {};
  ({ requests } = await startTestSession({}, ({ url }) => {
    const key = Object.keys(answers).find((part) => url.includes(part));
    if (key === undefined) return undefined;
    return answers[key] === "refused"
      ? new Response(null, { status: 500 })
      : Response.json({ data: answers[key] });
  }));
  await openTestDatabases();
  return () => vi.useRealTimers();
});

const names = async (occasions: Promise<readonly { name: string | null }[]>) =>
  (await occasions).map(({ name }) => name);
const count = async (table: string) => {
  const database = await openPrebuiltDatabase(assetDatabases.calendar);
  return (await database.query<{ rows: number }>(`SELECT count(*) AS rows FROM ${table}`))[0]!.rows;
};

it("knows the occasions without a network, and the service's after a sync", async () => {
  const newYear = initCalendarDate("Shamsi", 1405, 1, 1);
  expect(await names(loadDayOccasions(newYear))).toContain("عید نوروز");
  expect(await names(loadMonthHolidays(newYear))).toContain("روز طبیعت");
  const event = {
    name: "روز آزمایش",
    isHoliday: true,
    dateType: 1,
    day: { shamsiDay: "1", shamsiMonth: "1" },
  };
  answers.getEvents = [
    event,
    { ...event, dateType: 2 },
    { ...event, day: undefined },
    { ...event, isCouples: true },
  ];
  answers.getGhamariEvents = [];
  await calendarEventsSync.sync(run);
  expect(await names(loadDayOccasions(newYear))).toEqual(["روز آزمایش"]);
  expect(await names(loadDaySpouseOccasions(newYear))).toEqual(["روز آزمایش"]);
});

it("keeps the stored occasions and acts when an answer fails or has no list", async () => {
  const stored = await count("calendar_events");
  answers.getGhamariEvents = "refused";
  await expect(calendarEventsSync.sync(run)).rejects.toThrow();
  answers.getGhamariEvents = null;
  await expect(calendarEventsSync.sync(run)).rejects.toThrow();
  answers.getGhamariEvents = [{ title: "of another version" }];
  await expect(calendarEventsSync.sync(run)).rejects.toThrow();
  expect(await count("calendar_events")).toBe(stored);

  await religiousPracticesSync.sync(run);
  const acts = await count("religious_practices");
  answers.getActivities = null;
  await expect(religiousPracticesSync.sync(run)).rejects.toThrow();
  expect(await count("religious_practices")).toBe(acts);
  answers.getActivities = [{ title: "یک" }, { title: null }];
  await religiousPracticesSync.sync(run);
  expect(await count("religious_practices")).toBe(1);
});

it("knows the official lunar months without a network, and in the evening what the service has moved", async () => {
  const lunarDay = (month: number, day: number) =>
    calendars.Hijri.fromJulianDay(calendars.Shamsi.toJulianDay(1405, month, day));
  answers.getGhamriYears = "refused";
  await expect(ensureOfficialHijriMonths(2)).rejects.toThrow();
  expect(lunarDay(11, 4)).toEqual({ year: 1448, month: 8, day: 15 });

  answers.getGhamriYears = { "1448": { "0129": "14050423", "0201": "" } };
  await ensureOfficialHijriMonths();
  expect([lunarDay(4, 24).day, lunarDay(11, 4).day]).toEqual([1, 15]);

  vi.setSystemTime(new Date(2026, 2, 21, 13));
  answers.getGhamriYears = { "1447": { "0930": "14050101" } };
  requests.length = 0;
  await Promise.all([ensureOfficialHijriMonths(), ensureOfficialHijriMonths()]);
  await ensureOfficialHijriMonths();
  expect(lunarDay(1, 1)).toEqual({ year: 1447, month: 9, day: 30 });
  expect([await count("hijriDates"), requests.length]).toEqual([1, 1]);

  vi.setSystemTime(new Date(2026, 2, 21, 21));
  answers.getGhamriYears = "refused";
  await expect(ensureOfficialHijriMonths(2)).rejects.toThrow();
  expect([lunarDay(1, 1).day, requests.length]).toEqual([30, 3]);

  answers.getGhamriYears = { "1447": { "0929": "14041229" } };
  const changes = calendarChanges.value;
  await ensureOfficialHijriMonths();
  expect(lunarDay(1, 1)).toEqual({ year: 1447, month: 10, day: 1 });
  expect([calendarChanges.value, await count("hijriDates")]).toEqual([changes + 1, 1]);
});

it("finds the acts of a day by its lunar day, its weekday, its week and its month", async () => {
  const act = (title: string, when: object) => ({ title, ...when });
  answers.getActivities = [
    act("نیمه", { ghamariMonth: 8, ghamariDay: 15, special: 1 }),
    act("شعبان", { ghamariMonth: 8 }),
    act("سه‌شنبه", { weekDay: 3 }),
    act("سه‌شنبهٔ هفتهٔ ششم", { weekDay: 3, week: 6 }),
    act("هفتهٔ ششم", { week: 6 }),
    act("هفتهٔ پنجم", { week: 5 }),
    act("روز دیگر", { ghamariMonth: 8, ghamariDay: 16 }),
  ];
  await religiousPracticesSync.sync(run);
  const acts = await loadDayActs(initCalendarDate("Gregorian", 2026, 2, 3));
  const titles = Object.entries(acts).map(([kind, list]) => [kind, list.map(({ name }) => name)]);
  expect(Object.fromEntries(titles)).toEqual({
    daily: ["نیمه"],
    weekly: ["سه‌شنبه", "سه‌شنبهٔ هفتهٔ ششم", "هفتهٔ ششم"],
    monthly: ["شعبان"],
    special: ["نیمه"],
  });
});

it("fetches the acts when somebody looks for them on a phone that has none yet", async () => {
  serviceRegistry.registerInstanceIfAbsent(
    DataSyncManager,
    new DataSyncManager(serviceRegistry.get(SettingsStore), deviceRecord),
  );
  const today = initCalendarDate("Shamsi", 1405, 1, 1);
  answers.getActivities = "refused";
  await expect(loadDayActs(today)).rejects.toThrow();
  answers.getActivities = [{ title: "شنبه", weekDay: 7 }];
  expect((await loadDayActs(today)).weekly).toMatchObject([{ name: "شنبه" }]);

  answers.getActivities = [];
  await religiousPracticesSync.sync(run);
  requests.length = 0;
  expect((await loadDayActs(today)).weekly).toEqual([]);
  expect(requests).toEqual([]);
});

it("shows twenty narrations, and keeps them when the service fails", async () => {
  answers.getNarrations = Array.from({ length: 35 }, (_, place) => ({ description: `حدیث ${place}` }));
  await narrationsSync.sync(run);
  answers.getNarrations = "refused";
  await expect(narrationsSync.sync(run)).rejects.toThrow();
  expect(new Set(await loadNarrations()).size).toBe(20);
});
