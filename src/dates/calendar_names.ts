import type { LanguageCode } from "../l10n/language_option";
import { type CalendarDate, julianDayOfCalendarDate } from "./calendar_date";
import type { CalendarSystem } from "./calendar_system";

type Names = Readonly<Record<LanguageCode, readonly string[]>>;

/** Each calendar speaks its own language, whatever that of the app is. */
const calendarLanguages: Readonly<Record<CalendarSystem, LanguageCode>> = {
  Shamsi: "fa",
  Hijri: "ar",
  IslamicHijri: "ar",
  Gregorian: "en",
};

// biome-ignore format: one line a language
const shamsiMonths = ["فروردین", "اردیبهشت", "خرداد", "تیر", "مرداد", "شهریور", "مهر", "آبان", "آذر", "دی", "بهمن", "اسفند"];

// biome-ignore format: one line a language
const lunarMonths: Names = {
  en: ["Muharram", "Safar", "Rabiʿ al-awwal", "Rabiʿ al-thani", "Jumada al-awwal", "Jumada al-thani", "Rajab", "Shaʿban", "Ramadan", "Shawwal", "Dhu al-Qiʿdah", "Dhu al-Hijjah"],
  fa: ["مُحرَّم", "صَفَر", "ربیع الأوّل", "ربیع الثانی", "جمادی الأولى", "جُمادى الثانية", "رجب", "شعبان", "رمضان", "شوال", "ذی‌القَعدة", "ذی‌الحِجّة"],
  ar: ["المحرّم", "صَفَر", "ربيع الأول", "ربيع الآخر", "جُمادى الأولى", "جُمادى الآخرة", "رَجَب", "شَعبان", "رَمَضان", "شَوّال", "ذو القَعدة", "ذو الحِجّة"],
  ur: ["محرم", "صفر", "ربیع الاول", "ربیع الآخر", "جمادی الاول", "جمادی الآخر", "رجب", "شعبان", "رمضان", "شوال", "ذوالقعدہ", "ذوالحجہ"],
};

// biome-ignore format: one line a language
const monthNames: Readonly<Record<CalendarSystem, Names>> = {
  Shamsi: {
    en: ["Farvardin", "Ordibehesht", "Khordad", "Tir", "Mordad", "Shahrivar", "Mehr", "Aban", "Azar", "Dey", "Bahman", "Esfand"],
    fa: shamsiMonths,
    ar: shamsiMonths,
    ur: shamsiMonths,
  },
  Hijri: lunarMonths,
  IslamicHijri: lunarMonths,
  Gregorian: {
    en: ["January", "February", "March", "April", "May", "June", "July", "August", "September", "October", "November", "December"],
    fa: ["ژانویه", "فوریه", "مارس", "آوریل", "مه", "ژوئن", "جولای", "اوت", "سپتامبر", "اکتبر", "نوامبر", "دسامبر"],
    ar: ["يناير", "فبراير", "مارس", "أبريل", "مايو", "يونيو", "يوليو", "أغسطس", "سبتمبر", "أكتوبر", "نوفمبر", "ديسمبر"],
    ur: ["جنوری", "فروری", "مارچ", "اپریل", "مئی", "جون", "جولائی", "اگست", "ستمبر", "اکتوبر", "نومبر", "دسمبر"],
  },
};

/** From Monday on. */
// biome-ignore format: one line a language
const weekdayNames: Names = {
  en: ["Monday", "Tuesday", "Wednesday", "Thursday", "Friday", "Saturday", "Sunday"],
  fa: ["دوشنبه", "سه‌شنبه", "چهارشنبه", "پنجشنبه", "جمعه", "شنبه", "یکشنبه"],
  ar: ["الاثنين", "الثلاثاء", "الأربعاء", "الخميس", "الجمعة", "السبت", "الأحد"],
  ur: ["پیر", "منگل", "بدھ", "جمعرات", "جمعہ", "ہفتہ", "اتوار"],
};

// biome-ignore format: one line a language
const shortWeekdayNames: Names = {
  en: ["Mon", "Tue", "Wed", "Thu", "Fri", "Sat", "Sun"],
  fa: ["د", "س", "چ", "پ", "ج", "ش", "ی"],
  ar: ["إ", "ث", "أر", "خ", "ج", "س", "أ"],
  ur: ["د", "م", "ب", "ج", "ج", "ہ", "ا"],
};

/** The names of the months, in the calendar's own language unless another one is asked for. */
export function calendarMonthNameTable(
  system: CalendarSystem,
  language: LanguageCode = calendarLanguages[system],
): readonly string[] {
  return monthNames[system][language];
}

/** The names of the week days in the order of the calendar's week: the solar one begins on Saturday. */
export function calendarWeekdayNameTable(
  system: CalendarSystem,
  language: LanguageCode = calendarLanguages[system],
): readonly string[] {
  return inWeekOrder(system, weekdayNames[language]);
}

/** As `calendarWeekdayNameTable`, with names of a few letters. */
function calendarShortWeekdayNameTable(
  system: CalendarSystem,
  language: LanguageCode = calendarLanguages[system],
): readonly string[] {
  return inWeekOrder(system, shortWeekdayNames[language]);
}

function inWeekOrder(system: CalendarSystem, fromMonday: readonly string[]): readonly string[] {
  return system === "Shamsi" ? [...fromMonday.slice(5), ...fromMonday.slice(0, 5)] : fromMonday;
}

/** The place of the date's day in the calendar's week, from 1 on: a solar week begins on Saturday, others on Monday. */
export function calendarDateWeekdayNumber(date: CalendarDate): number {
  const daysSinceMonday = julianDayOfCalendarDate(date) % 7;
  return (date.system === "Shamsi" ? (daysSinceMonday + 2) % 7 : daysSinceMonday) + 1;
}

export function calendarDateMonthName(date: CalendarDate): string {
  return calendarMonthNameTable(date.system)[date.month - 1]!;
}

export function calendarDateWeekdayName(date: CalendarDate): string {
  return calendarWeekdayNameTable(date.system)[calendarDateWeekdayNumber(date) - 1]!;
}

export function calendarDateShortWeekdayName(date: CalendarDate): string {
  return calendarShortWeekdayNameTable(date.system)[calendarDateWeekdayNumber(date) - 1]!;
}
