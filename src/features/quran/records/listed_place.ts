import type { QuranLocation } from "./quran_location";

/** A place of the Quran as the lists show it. */
export interface ListedPlace extends QuranLocation {
  /** The name of a sura, or of the last one on a page. */
  readonly name: string;
  /** The verses of a sura or a page, the suras of a juz or a hezb. */
  readonly count: number;
}

export interface ListedSura extends ListedPlace {
  /** In Arabic, and what else people call it. */
  readonly otherNames: string;
  /** The juz that it lies in. */
  readonly juz: readonly number[];
  /** Where it was revealed. */
  readonly description: string;
}

export interface ListedVerse {
  readonly id: number;
  readonly sura: ListedSura;
  /** In its sura. */
  readonly number: number;
}

/** The ids of the verses count through the whole Quran. `suras` are all of them. */
export function findVerse(id: number, suras: readonly ListedSura[]): ListedVerse | undefined {
  let number = id;
  for (const sura of suras) {
    if (number <= sura.count) return { id, sura, number };
    number -= sura.count;
  }
  return undefined;
}
