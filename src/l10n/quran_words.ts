import { containsText, lettersPattern, phrasePattern, spell } from "./contains_text";
import { typedWords } from "./searchable_text";

/** "و ان یکاد", "و العصر": the Quran has these as one word. */
const withJoinedAnd = (words: string): string => words.replaceAll(/(?<!\S)و /g, "و");

/** Gives a test of whether one of a sura's names is meant, also where people type "سوره ی بقره". */
export function namesSura(typed: string): (...names: readonly (string | null)[]) => boolean {
  const name = typedWords(typed).replaceAll(/(?:ال)?سوره(?: مبارکه)?/g, "");
  const matches = containsText(withJoinedAnd(name));
  return (...names) => names.some(matches);
}

/** For the verses that hold the words. People join whole words there, or write them apart: "یاایها", "لااله", "این ما". */
export function versePattern(words: string): string {
  // A copied verse ends with its number.
  const verse = withJoinedAnd(spell(words).replace(/ [﴿﴾(]?\d+[﴿﴾)]?$/, ""));
  return `${phrasePattern(verse)}|${lettersPattern(verse)}`;
}
