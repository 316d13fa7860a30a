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

/** Whether the opening formula stands above a sura. In the first it is a verse, the ninth has none. */
export const hasOpening = (sura: number) => sura !== 1 && sura !== 9;

let suras: readonly Sura[] | undefined;

/** The whole Quran, word for word from its package. */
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
  return read;
}
