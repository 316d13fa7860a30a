import { findJuzByAyahId, findPagebyAyahId, meta } from "quran-meta/hafs";
import { persianSuraName } from "../../data/quran";
import { hasOpening, readQuran } from "../../data/quran_text";
import { readQuranTexts } from "../../data/quran_texts";

interface PageVerse {
  readonly id: number;
  readonly page: number;
  /** The verse's number; 0 for the formula that opens a sura. */
  readonly weight: number;
  readonly arabicText: string;
  readonly persianText: string | null;
}

export interface QuranPage {
  readonly id: number;
  readonly number: number;
  readonly section: { readonly id: number; readonly number: number };
  /** The first on the page. */
  readonly sore: { readonly id: number; readonly name: string };
  readonly verse: readonly PageVerse[];
}

/** The service counts its pages in its own way. */
export const quranPageId = (number: number): number => 1000 + number;

let pages: readonly QuranPage[] | undefined;

/** The pages of the Quran, as the service hands them out. */
export function readQuranPages(): readonly QuranPage[] {
  pages ??= cutPages();
  return pages;
}

function cutPages(): QuranPage[] {
  const { translation } = readQuranTexts();
  const quran = readQuran();
  const formula = quran[0]!.verses[0]!.text;
  const found = new Map<number, QuranPage & { verse: PageVerse[] }>();
  let last = 0;
  for (const { id: sura, name, verses } of quran) {
    for (const { id: weight, text } of verses) {
      last += 1;
      const number = findPagebyAyahId(last);
      const juz = findJuzByAyahId(last);
      const page = found.get(number) ?? {
        id: quranPageId(number),
        number,
        section: { id: juz, number: juz },
        sore: { id: sura, name: persianSuraName(name) },
        verse: [],
      };
      found.set(number, page);
      const opens = weight === 1 && hasOpening(sura);
      const add = (id: number, weight: number, arabicText: string, place: number) =>
        page.verse.push({
          id,
          page: number,
          weight,
          arabicText,
          persianText: translation?.[place - 1] ?? null,
        });
      if (opens) add(meta.numAyahs + sura, 0, formula, 1);
      add(last, weight, text, last);
    }
  }
  return [...found.values()];
}
