import { currentLanguage } from "../l10n/language";
import type { LanguageCode } from "../l10n/language_option";
import { type CalendarDate, julianDayOfCalendarDate } from "./calendar_date";
import { calendarDateEpochMilliseconds, julianDayOfDateTime } from "./calendar_date_time";
import { compareCalendarDates } from "./compare_calendar_dates";

type Unit = "years" | "months" | "days" | "hours" | "minutes";
/** What a phrase says of the past and of the future; "#" stands for the number. */
type Phrase = readonly [earlier: string, later: string];

interface Phrases {
  readonly many: Readonly<Record<Unit, Phrase>>;
  readonly one: Readonly<Record<Unit, Phrase>>;
  readonly lessThanAMinute: Phrase;
}

const phrases: Readonly<Record<LanguageCode, Phrases>> = {
  en: {
    many: {
      years: ["# years ago", "in # years"],
      months: ["# months ago", "in # months"],
      days: ["# days ago", "in # days"],
      hours: ["# hours ago", "in # hours"],
      minutes: ["# minutes ago", "in # minutes"],
    },
    one: {
      years: ["a year ago", "a year later"],
      months: ["a month ago", "a month later"],
      days: ["yesterday", "tomorrow"],
      hours: ["an hour ago", "an hour later"],
      minutes: ["a minute ago", "a minute later"],
    },
    lessThanAMinute: ["just now", "soon"],
  },
  fa: {
    many: {
      years: ["# سال پیش", "# سال بعد"],
      months: ["# ماه پیش", "# ماه بعد"],
      days: ["# روز پیش", "# روز بعد"],
      hours: ["# ساعت پیش", "# ساعت بعد"],
      minutes: ["# دقیقه پیش", "# دقیقه بعد"],
    },
    one: {
      years: ["یک سال پیش", "یک سال بعد"],
      months: ["یک ماه پیش", "یک ماه بعد"],
      days: ["دیروز", "فردا"],
      hours: ["یک ساعت پیش", "یک ساعت بعد"],
      minutes: ["یک دقیقه پیش", "یک دقیقه بعد"],
    },
    lessThanAMinute: ["لحظاتی پیش", "به‌زودی"],
  },
  ar: {
    many: {
      years: ["منذ # سنة", "بعد # سنة"],
      months: ["منذ # شهر", "بعد # شهر"],
      days: ["منذ # يوم", "بعد # يوم"],
      hours: ["منذ # ساعة", "بعد # ساعة"],
      minutes: ["منذ # دقيقة", "بعد # دقيقة"],
    },
    one: {
      years: ["منذ سنة", "بعد سنة"],
      months: ["منذ شهر", "بعد شهر"],
      days: ["أمس", "غدًا"],
      hours: ["منذ ساعة", "بعد ساعة"],
      minutes: ["منذ دقيقة", "بعد دقيقة"],
    },
    lessThanAMinute: ["الآن", "قريبًا"],
  },
  ur: {
    many: {
      years: ["# سال پہلے", "# سال بعد"],
      months: ["# مہینے پہلے", "# مہینے بعد"],
      days: ["# دن پہلے", "# دن بعد"],
      hours: ["# گھنٹے پہلے", "# گھنٹے بعد"],
      minutes: ["# منٹ پہلے", "# منٹ بعد"],
    },
    one: {
      years: ["ایک سال پہلے", "ایک سال بعد"],
      months: ["ایک مہینہ پہلے", "ایک مہینہ بعد"],
      days: ["کل", "کل"],
      hours: ["ایک گھنٹہ پہلے", "ایک گھنٹہ بعد"],
      minutes: ["ایک منٹ پہلے", "ایک منٹ بعد"],
    },
    lessThanAMinute: ["ابھی", "جلد"],
  },
};

/**
 * How far a date lies from now, in the app's language: "3 days ago". Below a day the time that passes in between is
 * told, from there on the days of the calendar where the user is.
 */
export function relativeTimeText(date: CalendarDate, now = new Date()): string {
  const [unit, count] = largestUnit(date, now);
  const { many, one, lessThanAMinute } = phrases[currentLanguage().code];
  const phrase = count === 0 ? lessThanAMinute : count === 1 ? one[unit] : many[unit];
  return phrase[compareCalendarDates(date, now) < 0 ? 0 : 1].replace("#", String(count));
}

function largestUnit(date: CalendarDate, now: Date): [Unit, number] {
  const minutes = Math.floor(Math.abs(now.getTime() - calendarDateEpochMilliseconds(date)) / 60_000);
  if (minutes < 60) return ["minutes", minutes];
  if (minutes < 1440) return ["hours", Math.floor(minutes / 60)];
  // A day on which the clock is put back is longer than 24 hours.
  const days = Math.max(1, Math.abs(julianDayOfCalendarDate(date) - julianDayOfDateTime(now)));
  if (days >= 360) return ["years", Math.floor(days / 360)];
  if (days >= 30) return ["months", Math.floor(days / 30)];
  return ["days", days];
}
