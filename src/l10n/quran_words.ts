import { searchableText, searchedWords } from "./contains_text";

/** Stands in a `searchableVerse` between words that people write as one too: "بسم‿الله", "یا‿ایها". */
export const seam = "\u203f";

/** Words that people join to the next one or write apart: "یاایها", "لااله", "اینما" and "این ما". */
const shortWords = /(?<!\S)(و?(?:یا|لا|ان|این|هو)|\S*ما) /g;

const markSeams = (text: string): string =>
  text
    .replaceAll(shortWords, `$1${seam}`)
    // "الحمدلله", "انشاالله".
    .replaceAll(/ (?=ا?لله)/g, seam)
    .replaceAll(/سما?وا?ت/g, "سماوات");

/**
 * The spellings of a verse, one a line between blanks: the ordinary one that people type, and the Quran's own, which
 * they copy.
 */
export function searchableVerse(ordinary: string, quranic: string): string {
  const spellings = markSeams(`${searchableText(ordinary)}\n${searchedWords(quranic)}`).split("\n");
  // "بقیه الله" for "بقیت الله".
  const customary = spellings.map((spelling) => spelling.replaceAll(`ت${seam}الله`, `ه${seam}الله`));
  return [...new Set([...spellings, ...customary])].map((spelling) => ` ${spelling} `).join("\n");
}

/** How the words may stand in a `searchableVerse` without its seams. */
export function searchedInVerses(words: string): string[] {
  // The Quran has a sign above the line where people write a letter: "یسئلونک".
  const withoutHamza = words.replaceAll(/(?<=\S)[ئؤ](?=\S)/g, "");
  const spellings = [words, withoutHamza].map((spelling) =>
    // "و ان یکاد".
    markSeams(searchedWords(spelling).replaceAll(/(?<!\S)و /g, "و")).replaceAll(seam, ""),
  );
  return [...new Set(spellings)];
}
