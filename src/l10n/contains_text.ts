import { alikeLetters, marks, typedWords } from "./searchable_text";

/** What a text may have behind a letter that is typed without it: also a small alef, a hamza, and signs of direction. */
const silent = `${marks}\u0670ء\u061c\u200d-\u200f\u202a-\u202e\u2066-\u2069`;

/** What a text may have for a typed letter or digit, where that isn't the same sign alone. */
const alikeSigns = new Map([
  ...[...alikeLetters, ..."0۰٠ 1۱١ 2۲٢ 3۳٣ 4۴٤ 5۵٥ 6۶٦ 7۷٧ 8۸٨ 9۹٩".split(" ")].map(
    (signs) => [signs[0]!, `[${signs}]`] as const,
  ),
  // The Quran's script writes some with the small alef alone, or with a "و" that bears it.
  ["ا", `(?:[${alikeLetters[0]}]|و?\u0670)`],
  ["ة", "[هةۀت]"],
  // At a word's end: "علماء" finds "علما" and "علمای", but "نساء" isn't in "انسان".
  ["ء", `(?:ء|[یيى]?(?![${silent}]*\\p{L}))`],
]);

/** They count as blanks: "امام زمان عج" finds "امام زمان (عج)", and the other way round. */
const brackets = "()«»";

/** What may stand between words. */
const blanks = `\\s\u200c${brackets}`;

/** What a text may have between two typed letters. */
const withinWord = `[${silent}\u200c]*`;
const betweenWords = `[${silent}]*[${blanks}][${blanks}${silent}]*`;
const perhapsBetweenWords = `[${blanks}${silent}]*`;

/** "دعای ندبه" for "دعا ندبه", "سوره ی نور" for "سوره نور". */
const ending = `(?:${perhapsBetweenWords}${alikeSigns.get("ی")})?`;

/** Brackets alone are looked for as they are. */
const splitWords = (text: string): readonly string[] =>
  text.match(new RegExp(`[^ ${brackets}]+`, "g")) ?? [text];

/**
 * Where people write a blank or none: between three letters and two more, as in "بندر عباس" and "بندرانزلی", and behind
 * an "و" that joins words, as in "پدر ومادر". But "مادر" isn't in "ما در".
 */
const perhapsBlank = /(?<=\p{L}{3}|\p{L}{2} و) ?(?=\p{L}{2}|\d)/u;

function wordPattern(word: string): string {
  const signs = Array.from(
    word,
    (letter) => alikeSigns.get(letter) ?? letter.replace(/[\\^$.*+?()[\]{}|/]/, "\\$&"),
  );
  return signs.join(withinWord) + (/[اوه]$/.test(word) ? ending : "");
}

/** A regular expression for the texts that hold the words, however either is written; capitals count as small letters. */
const wordsPattern = (words: string): string =>
  typedWords(words)
    // A whole page that was copied is found by its beginning: browsers refuse a pattern for all of it.
    .replace(/(?<=^.{300}).+/u, "")
    // Within a word it is silent.
    .replaceAll(/ء(?=\p{L})/gu, "")
    // "آیت الکرسی" for "آیة الکرسی".
    .replaceAll(/[هت](?= ?ال)/g, "ة")
    .split(perhapsBlank)
    .map((part) => splitWords(part).map(wordPattern).join(betweenWords))
    .join(perhapsBetweenWords);

/** Gives a test of whether a text holds the words, however they are typed. */
export function containsText(words: string): (text: string | null) => boolean {
  const wanted = new RegExp(wordsPattern(words), "iu");
  return (text) => text !== null && text !== "" && wanted.test(text);
}

/** The same test in SQL, for the texts of a column, with the value for its question mark. */
export const columnContains = (column: string, words: string): readonly [sql: string, value: string] => [
  `${column} REGEXP ?`,
  wordsPattern(words),
];
