import { groupBy } from "../../../platform/collections/group_by";
import type { Grouping } from "./grouping";
import type { QuranLocation } from "./quran_location";

/** A verse that a list shows by its number. */
export interface FoundVerse {
  readonly id: number;
  readonly sura: number;
  readonly suraName: string;
  /** In its sura. */
  readonly number: number;
}

/** The found verses of a sura, a juz or a hezb. */
export interface VerseGroup<Verse> extends QuranLocation {
  readonly suraName: string;
  readonly verses: readonly Verse[];
}

/** Keeps the verses' order. */
export function groupVerses<Kind extends Grouping, Verse extends FoundVerse & Record<Kind, number>>(
  verses: readonly Verse[],
  kind: Kind,
): VerseGroup<Verse>[] {
  const groups = groupBy(verses, (verse) => verse[kind]);
  return [...groups].map(([number, verses]) => ({ kind, number, suraName: verses[0]!.suraName, verses }));
}
