import { julianDayOfDateTime } from "../../dates/calendar_date_time";

export const salawat = "اَللّهُمَّ صَلِّ عَلی مُحَمَّدٍ وَ آلِ مُحَمَّدٍ";

/** From Monday on. */
const texts = [
  "یا قاضیَ الحاجات",
  "یا أَرْحَمَ الرَّاحِمِین",
  "یا حَیُّ یا قَیّومُ",
  "لا إِلهَ إِلَّا اللَّهُ المَلِک الحقّ المُبین",
  salawat,
  "یا رَبَّ الْعالَمِین",
  "یا ذَا الْجَلالِ وَ الْاِکْرام",
] as const;

/** What tradition repeats on a day's weekday. */
export const dhikrOfTheDay = (day: Date): string => texts[julianDayOfDateTime(day) % 7]!;
