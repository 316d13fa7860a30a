import { currentLanguage } from "./language";

/** The days of a month from the first to the thirty-first. */
const ordinals = {
  fa: [
    ..."یکم، دوم، سوم، چهارم، پنجم، ششم، هفتم، هشتم".split("، "),
    ..."نهم، دهم، یازدهم، دوازدهم، سیزدهم، چهاردهم، پانزدهم، شانزدهم".split("، "),
    ..."هفدهم، هجدهم، نوزدهم، بیستم، بیست و یکم، بیست و دوم، بیست و سوم، بیست و چهارم".split("، "),
    ..."بیست و پنجم، بیست و ششم، بیست و هفتم، بیست و هشتم، بیست و نهم، سی‌ام، سی و یکم".split("، "),
  ],
  en: [
    ..."first, second, third, fourth, fifth, sixth, seventh, eighth".split(", "),
    ..."ninth, tenth, eleventh, twelfth, thirteenth, fourteenth, fifteenth, sixteenth".split(", "),
    ..."seventeenth, eighteenth, nineteenth, twentieth, twenty first, twenty second, twenty third, twenty fourth".split(
      ", ",
    ),
    ..."twenty fifth, twenty sixth, twenty seventh, twenty eighth, twenty ninth, thirtieth, thirty first".split(
      ", ",
    ),
  ],
  ar: [
    ..."الأول، الثاني، الثالث، الرابع، الخامس، السادس، السابع، الثامن".split("، "),
    ..."التاسع، العاشر، الحادي عشر، الثاني عشر، الثالث عشر، الرابع عشر، الخامس عشر، السادس عشر".split("، "),
    ..."السابع عشر، الثامن عشر، التاسع عشر، العشرون، الحادي والعشرون، الثاني والعشرون، الثالث والعشرون، الرابع والعشرون".split(
      "، ",
    ),
    ..."الخامس والعشرون، السادس والعشرون، السابع والعشرون، الثامن والعشرون، التاسع والعشرون، الثلاثون، الحادي والثلاثون".split(
      "، ",
    ),
  ],
  ur: [
    ..."پہلا، دوسرا، تیسرا، چوتھا، پانچواں، چھٹا، ساتواں، آٹھواں".split("، "),
    ..."نواں، دسواں، گیارہواں، بارہواں، تیرہواں، چودھواں، پندرہواں، سولہواں".split("، "),
    ..."سترہواں، اٹھارہواں، انیسواں، بیسواں، اکیسواں، بائیسواں، تئیسواں، چوبیسواں".split("، "),
    ..."پچیسواں، چھبیسواں، ستائیسواں، اٹھائیسواں، انتیسواں، تیسواں، اکتیسواں".split("، "),
  ],
};

/** The word by which a day of the month is called, such as "fifth" for 5. */
export const ordinalDayWord = (day: number): string =>
  ordinals[currentLanguage().code][day - 1] ?? String(day);
