import { JsonRecord } from "../../../core/api/json_record";
import { spellNumberInAppLanguage } from "../../../l10n/spell_number_in_app_language";
import { type TextKey, text } from "../../../l10n/texts";

/** How many there are of each kind of place. */
export const quranLocationCounts = { sura: 114, juz: 30, hezb: 120, page: 604 } as const;

export type QuranLocationKind = keyof typeof quranLocationCounts;

export const quranPlaceNames = {
  sura: "sooreh",
  juz: "juz",
  hezb: "hezb",
  page: "page",
} as const satisfies Record<QuranLocationKind, TextKey>;

/** The columns with the numbers of places: of the Quran's tables and of those with the user's favourites. */
export const quranPlaceColumns = {
  sura: "sore_id",
  juz: "section_id",
  hezb: "hezb",
  page: "page_id",
} as const satisfies Record<QuranLocationKind, string>;

/** A part of the Quran that is read as a whole. */
export interface QuranLocation {
  readonly kind: QuranLocationKind;
  readonly number: number;
}

/** The screens' arguments name a place by its kind, as `{ sura: 2 }`. Nothing for a place that the Quran hasn't got. */
export function readQuranLocation(values: unknown): QuranLocation | undefined {
  const record = new JsonRecord(values);
  for (const kind of ["juz", "sura", "hezb", "page"] as const) {
    const number = record.integer(kind);
    if (number !== undefined)
      return number >= 1 && number <= quranLocationCounts[kind] ? { kind, number } : undefined;
  }
  return undefined;
}

/** The place that follows, unless this one is the last. */
export const nextQuranLocation = ({ kind, number }: QuranLocation): QuranLocation | undefined =>
  number < quranLocationCounts[kind] ? { kind, number: number + 1 } : undefined;

/** "سوره بقره", "جزء پنج", "صفحه 604". `suraName` is needed for a sura alone. */
export function quranLocationTitle({ kind, number }: QuranLocation, suraName = ""): string {
  switch (kind) {
    case "sura":
      return text("sooreh_of", suraName);
    case "juz":
      return text("juz_of", spellNumberInAppLanguage(number));
    case "hezb":
      return text("hezb_of", spellNumberInAppLanguage(number));
    case "page":
      return text("page_of", number);
  }
}

/** The same with the name of the Quran, for the head of a screen. */
export function quranLocationHeading({ kind, number }: QuranLocation, suraName = ""): string {
  switch (kind) {
    case "sura":
      return text("quran_sooreh", suraName);
    case "juz":
      return text("juz_of_quran", spellNumberInAppLanguage(number));
    case "hezb":
      return text("hezb_of_quran", spellNumberInAppLanguage(number));
    case "page":
      return text("page_of_quran", number);
  }
}
