import { containsText } from "./contains_text";
import { searchableText, searchedWords, typedWords } from "./searchable_text";

/** Stands in a `searchableVerse` between words that people write as one too: "بسم‿الله", "یا‿ایها". */
export const seam = "\u203f";

/** What a translation puts around its additions and around speech. A search leaves it out. */
export const translationMarks = /[[\]«»]/g;

/** Words that people join to the next one or write apart: "یاایها", "ایهاالذین", "لااله", "اینما" and "این ما". */
const shortWords = /(?<!\S)(و?(?:یا|لا|ان|این|هو)|\S*(?:ما|ایت?ها)) /g;

const markSeams = (text: string): string =>
  text
    .replaceAll(shortWords, `$1${seam}`)
    // "الحمدلله", "انشاالله".
    .replaceAll(/ (?=ا?لله)/g, seam)
    .replaceAll(/سما?وا?ت/g, "سماوات");

/** "بقیه الله" for "بقیت الله". */
const inCustomarySpelling = (text: string): string => text.replaceAll(`ت${seam}الله`, `ه${seam}الله`);

/**
 * The spellings of a verse, one a line between blanks: the ordinary one that people type, and the Quran's own, which
 * they copy.
 */
export function searchableVerse(ordinary: string, quranic: string): string {
  const spellings = markSeams(`${searchableText(ordinary)}\n${searchedWords(quranic)}`).split("\n");
  return [...new Set([...spellings, ...spellings.map(inCustomarySpelling)])]
    .map((spelling) => ` ${spelling} `)
    .join("\n");
}

/** "و ان یکاد", "و العصر": the Quran has these as one word. */
const withJoinedAnd = (words: string): string => words.replaceAll(/(?<!\S)و /g, "و");

/** Gives a test of whether one of a sura's names is meant, also where people type "سوره ی بقره". */
export function namesSura(typed: string): (...names: readonly (string | null)[]) => boolean {
  const name = typedWords(typed).replaceAll(/(?:ال)?سوره(?: مبارکه)?/g, "");
  const matches = containsText(withJoinedAnd(name));
  return (...names) => names.some(matches);
}

/** How the words may stand in a `searchableVerse` without its seams. */
export function searchedInVerses(words: string): string[] {
  // The Quran has a sign above the line where people write a letter: "یسئلونک".
  const withoutHamza = words.replaceAll(/(?<=\S)[ئؤ](?=\S)/g, "");
  const spellings = [words, withoutHamza].map((spelling) => {
    // A copied verse ends with its number.
    const verse = searchedWords(spelling).replace(/ [﴿﴾(]?\d+[﴿﴾)]?$/, "");
    return inCustomarySpelling(markSeams(withJoinedAnd(verse))).replaceAll(seam, "");
  });
  return [...new Set(spellings)];
}

/** Whether a `searchableVerse` has words that make one of these when they are written as one, perhaps behind an "and". */
export const holdsJoinedWords = (verse: string, wanted: readonly string[]): boolean =>
  verse.split(/\s/).some((joined) => {
    const words = joined.split(seam);
    return words.some((_, first) =>
      words.some((_, last) => {
        const written = words.slice(first, last + 1).join("");
        return wanted.some((word) => written === word || written === `و${word}` || written === `ف${word}`);
      }),
    );
  });
