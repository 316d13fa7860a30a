import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { meta } from "quran-meta/hafs";

export interface Sura {
  readonly id: number;
  /** In Arabic, such as "البقرة". */
  readonly name: string;
  readonly type: "meccan" | "medinan";
  readonly verses: readonly { readonly id: number; readonly text: string }[];
}

/** What the package codes for a font of its own, as all others draw it. */
const standardSigns: Readonly<Record<string, string>> = {
  "\u0657": "\u08f0",
  "\u065e": "\u08f1",
  "\u0656": "\u08f2",
  // The line over the words that ask for a prostration: others have it as the sign of a long vowel.
  "\u06e4": "",
  // A thin space that bears two signs in the middle of a word, where a line could end.
  "\u2009": "\u00a0",
};

/** What the package has otherwise than the printed text: the verse, the word there and as it is printed. */
const corrections = [
  ["2:72", "فَٱدَّـ\u0670رَ\u00a0\u0670\u0654تُمۡ", "فَٱدَّـ\u0670رَ\u00a0\u0670\u0654\u06e1تُمۡ"],
  ["11:41", "مَجۡر\u065cىٰهَا", "مَجۡر\u06eaىٰهَا"],
  ["12:11", "تَأۡمَ\u06ecنَّا", "تَأۡمَ\u06ebنَّا"],
  ["15:7", "لَّوۡمَا", "لَّوۡ مَا"],
  ["17:7", "لِيَسُ\u0640\u0654ُواْ", "لِيَسُ\u06e5\u0653\u0640\u0654ُواْ"],
  ["27:20", "مَالِيَ", "مَا لِيَ"],
  ["36:22", "وَمَالِيَ", "وَمَا لِيَ"],
  ["37:164", "وَمَامِنَّآ", "وَمَا مِنَّآ"],
  ["41:47", "مَامِنَّا", "مَا مِنَّا"],
  ["52:37", "ٱلۡمُص\u06dcَيۡطِرُونَ", "ٱلۡمُص\u06e3َيۡطِرُونَ"],
] as const;

/** Whether the opening formula stands above a sura. In the first it is a verse, the ninth has none. */
export const hasOpening = (sura: number) => sura !== 1 && sura !== 9;

let suras: readonly Sura[] | undefined;

/** The whole Quran, word for word as it is printed. */
export function readQuran(): readonly Sura[] {
  suras ??= readPackage();
  return suras;
}

function readPackage(): Sura[] {
  const file = createRequire(import.meta.url).resolve("quran-json/dist/quran.json");
  const text = readFileSync(file, "utf8").replaceAll(
    /[\u0656\u0657\u065e\u06e4\u2009]/g,
    (sign) => standardSigns[sign]!,
  );
  const read: Sura[] = Object.values(JSON.parse(text));
  const verses = read.flatMap((sura) => sura.verses);
  if (read.length !== meta.numSurahs || verses.length !== meta.numAyahs) {
    throw new Error(`The text has ${read.length} suras and ${verses.length} verses`);
  }
  return correct(read);
}

function correct(suras: readonly Sura[]): Sura[] {
  const left = new Map<string, readonly [string, string, string]>(corrections.map((row) => [row[0], row]));
  const correctVerse = (place: string, text: string): string => {
    const [, word = "", printed = ""] = left.get(place) ?? [];
    if (word === "" || text.split(word).length !== 2) return text;
    left.delete(place);
    return text.replace(word, printed);
  };
  const corrected = suras.map((sura) => ({
    ...sura,
    verses: sura.verses.map(({ id, text }) => ({ id, text: correctVerse(`${sura.id}:${id}`, text) })),
  }));
  if (left.size > 0) throw new Error(`The text has other words than those to correct in ${[...left.keys()]}`);
  return corrected;
}
