import { searchableText, searchedWords } from "./contains_text";

/** Words that people join to the next one or write apart: "یاایها", "لااله", "اینما" and "این ما". */
const shortWords = /(?<!\S)(و?(?:یا|لا|ان|این|هو)|\S*ما) /g;

/** Brings what people write in several ways to one. */
const unite = (text: string): string =>
  text
    // "و ان یکاد".
    .replaceAll(/(?<!\S)و /g, "و")
    .replaceAll(shortWords, "$1")
    // "بقیه الله" for "بقیت الله", "الحمدلله", "انشاالله".
    .replaceAll("ت الله", "ه الله")
    .replaceAll(/ (?=ا?لله)/g, "")
    .replaceAll(/سما?وا?ت/g, "سماوات");

/** The spellings of a verse, one a line: the ordinary one that people type, and the Quran's own, which they copy. */
export const searchableVerse = (ordinary: string, quranic: string): string =>
  [...new Set(unite(`${searchableText(ordinary)}\n${searchedWords(quranic)}`).split("\n"))].join("\n");

/** How the words may stand in a `searchableVerse`. */
export function searchedInVerses(words: string): string[] {
  // The Quran has a sign above the line where people write a letter: "یسئلونک".
  const withoutHamza = words.replaceAll(/(?<=\S)[ئؤ](?=\S)/g, "");
  return [...new Set([words, withoutHamza].map((spelling) => unite(searchedWords(spelling))))];
}
