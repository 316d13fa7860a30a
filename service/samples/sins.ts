import { persianSuraName } from "../../data/quran";
import { readQuran } from "../../data/quran_text";
import { fa } from "../../src/l10n/fa";

export interface Sin {
  readonly id: number;
  readonly name: string;
  /** What is said about it. */
  readonly narration?: string;
  /** The sura of that, by which contents are found. */
  readonly tag?: { readonly id: number; readonly name: string };
}

/** A word of a sin's name, and the sura and the verse that speak of it. */
const verses: ReadonlyArray<readonly [word: string, sura: number, verse: number]> = [
  ["غیبت", 49, 12],
  ["عیب‌جویی", 49, 11],
  ["دروغ", 16, 105],
  ["خشم", 3, 134],
  ["اسراف", 7, 31],
  ["غرور", 31, 18],
  ["خیانت", 8, 27],
  ["تهمت", 4, 112],
  ["بدقولی", 17, 34],
  ["ریا", 2, 264],
];

const names = Object.entries(fa).flatMap(([key, name]) =>
  typeof name === "string" && /^(avoid|abandon)_/.test(key) ? name : [],
);

const { format } = new Intl.NumberFormat("fa", { useGrouping: false });

/** What a programme can be about. */
export const sins: readonly Sin[] = [...new Set(names)].map((name, place) => {
  const found = verses.find(([word]) => name.endsWith(` ${word}`));
  if (!found) return { id: place + 1, name };
  const [, suraId, verse] = found;
  const sura = readQuran()[suraId - 1]!;
  const suraName = persianSuraName(sura.name);
  return {
    id: place + 1,
    name,
    narration: `سورهٔ ${suraName}، آیهٔ ${format(verse)}\n${sura.verses[verse - 1]!.text}`,
    tag: { id: suraId, name: suraName },
  };
});
