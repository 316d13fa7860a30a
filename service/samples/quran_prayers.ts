import { findJuzByAyahId, findPagebyAyahId } from "quran-meta/hafs";
import { persianSuraName } from "../../data/quran";
import { hasOpening, readQuran } from "../../data/quran_text";
import { readQuranTexts } from "../../data/quran_texts";

interface PrayerPassage {
  readonly arabicText: string;
  readonly persianText: string;
}

/** Verses of the Quran under a title that says which they are. */
export interface QuranPrayer {
  readonly title: string;
  /** Where it begins. */
  readonly juz: number;
  /** Of its first passage: 0 for the formula that opens a sura and is no verse of it. */
  readonly firstNumber: 0 | 1;
  readonly passages: readonly PrayerPassage[];
}

/** Prayers that the Quran tells of: who says them, the sura, the first verse and the last. */
const supplications = [
  ["حضرت آدم و همسرش", 7, 23, 23],
  ["حضرت یوسف", 12, 101, 101],
  ["حضرت ابراهیم", 14, 35, 41],
  ["اصحاب کهف", 18, 10, 10],
  ["حضرت موسی", 20, 25, 35],
  ["حضرت ایوب", 21, 83, 83],
  ["حضرت یونس", 21, 87, 87],
  ["حضرت سلیمان", 27, 19, 19],
  ["همسر فرعون", 66, 11, 11],
  ["حضرت نوح", 71, 26, 28],
  ["حضرت ابراهیم و حضرت اسماعیل", 2, 127, 129],
  ["یاران طالوت", 2, 250, 250],
  ["مؤمنان", 2, 286, 286],
  ["استواران در دانش", 3, 8, 8],
  ["حضرت زکریا", 3, 38, 38],
  ["حواریون", 3, 53, 53],
  ["یاران پیامبران", 3, 147, 147],
  ["خردمندان", 3, 191, 194],
  ["حضرت عیسی", 5, 114, 114],
  ["ساحران فرعون", 7, 126, 126],
  ["حضرت زکریا", 21, 89, 89],
  ["بندگان خدای رحمان", 25, 74, 74],
  ["حضرت ابراهیم", 26, 83, 87],
  ["حضرت موسی", 28, 16, 16],
  ["حضرت موسی", 28, 24, 24],
  ["حضرت لوط", 29, 30, 30],
  ["حضرت سلیمان", 38, 35, 35],
  ["فرشتگان", 40, 7, 9],
] as const;

export const inPersianDigits = (number: number): string =>
  number.toLocaleString("fa", { useGrouping: false });

let read: ReturnType<typeof readPrayers> | undefined;

/** What stands in for the texts of the prayer books: the suras and the supplications of the Quran, word for word. */
export function readQuranPrayers() {
  read ??= readPrayers();
  return read;
}

function readPrayers() {
  const quran = readQuran();
  const { translation } = readQuranTexts();
  let lastVerse = 0;
  const verses = quran.map((sura) =>
    sura.verses.map(({ id, text }) => {
      lastVerse += 1;
      const page = inPersianDigits(findPagebyAyahId(lastVerse));
      const fact = `آیه ${inPersianDigits(id)}، صفحه ${page} قرآن`;
      return {
        juz: findJuzByAyahId(lastVerse),
        arabicText: text,
        persianText: translation?.[lastVerse - 1] ?? fact,
      };
    }),
  );
  const nameOf = (sura: number) => persianSuraName(quran[sura - 1]!.name);
  const prayer = (title: string, passages: (typeof verses)[number], firstNumber: 0 | 1 = 1): QuranPrayer => ({
    title,
    juz: passages[0]!.juz,
    firstNumber,
    passages,
  });
  const opening = verses[0]![0]!;
  return {
    suras: verses.map((own, place) => {
      const title = `سوره ${nameOf(place + 1)}`;
      return hasOpening(place + 1)
        ? prayer(title, [{ ...opening, juz: own[0]!.juz }, ...own], 0)
        : prayer(title, own);
    }),
    supplications: supplications.map(([who, sura, first, last]) => {
      const place = [...new Set([first, last])].map(inPersianDigits).join(" تا ");
      return prayer(
        `دعای ${who}، سوره ${nameOf(sura)}، ${first === last ? "آیه" : "آیه‌های"} ${place}`,
        verses[sura - 1]!.slice(first - 1, last),
      );
    }),
  };
}
