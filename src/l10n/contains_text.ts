import { toLatinDigits } from "./digits";
import { withoutDirectionMarks } from "./direction_marks";

/** Vowel signs, marks of recitation and the line that lengthens a word. */
const marks = "\u0610-\u061a\u0640\u064b-\u065f\u06d6-\u06ed\u08f0-\u08f2";
const everyMark = new RegExp(`[${marks}]`, "g");

/** A text of the Quran's script without its marks, in the letters that it is written with. */
export const withoutMarks = (text: string): string => text.normalize("NFC").replace(everyMark, "");

/** Letters that may stand for one another, whichever a keyboard gives. Texts are compared by the first of each. */
const alikeLetters = ["اأإآٱ", "وؤ", "یيىئ", "کك", "هةۀ"];
const firstLetters = new Map([
  ["ء", ""],
  ...alikeLetters.flatMap(([first, ...others]) => others.map((other) => [other, first!] as const)),
]);
const otherLetters = new RegExp(`[${[...firstLetters.keys()].join("")}]`, "g");

/** Each gap is one blank. A half-space beside it says nothing. */
const withEvenBlanks = (text: string): string => text.replace(/\u200c*\s[\s\u200c]*/g, " ");

const fold = (text: string): string =>
  withEvenBlanks(toLatinDigits(withoutMarks(withoutDirectionMarks(text))))
    .replace(otherLetters, (letter) => firstLetters.get(letter)!)
    // "سوره ی نور" for "سورهٔ نور".
    .replace(/ه[ \u200c]ی(?!\p{L})/gu, "ه")
    .toLowerCase();

/**
 * What a text may look like when it is typed. The small alef of the Quran's script is left out, written as an alef, or
 * takes the place of the "و" that bears it: "رحمن", "عالمین", "صلاه". Halves of a word are joined or stand apart.
 */
const spellings = [
  (text: string) => text.replaceAll("\u0670", "").replaceAll("\u200c", ""),
  (text: string) => text.replaceAll("\u0670", "ا").replaceAll("\u200c", " "),
  (text: string) => text.replaceAll(/و?\u0670/g, "ا").replaceAll("\u200c", " "),
];

/** A text as people type it: without the small alef, and with the halves of its words apart. */
const asTyped = (text: string): string =>
  fold(text).replaceAll("\u0670", "").replaceAll("\u200c", " ").trim();

/** Whether two texts say the same, however their letters, blanks and ends of lines are written. */
export const isSameText = (one: string, other: string): boolean => asTyped(one) === asTyped(other);

/**
 * Keyboards make a full stop of two blanks, and copied words bring the quotation marks around them. Such signs say
 * nothing, unless they are all that is looked for.
 */
const withoutEnds = (words: string): string =>
  words.replace(/^[\s«“"'([]+(?=[^\s«“"'([])|(?<=[^\s.،؟?!»”"')\]])[\s.،؟?!»”"')\]]+$/g, "");

/** What is looked for as it stands in a `searchableText`, however it was typed. */
export const searchedWords = (words: string): string => withoutEnds(asTyped(words));

/** All spellings of a text, one a line, for a column that is searched for `searchedWords`. */
export function searchableText(text: string): string {
  const folded = fold(text);
  return [...new Set(spellings.map((spell) => spell(folded)))].join("\n");
}

/** What a text may have behind a letter that is typed without it: also a small alef, a hamza, and signs of direction. */
const silent = `${marks}\u0670ء\u061c\u200d-\u200f\u202a-\u202e\u2066-\u2069`;

/** Stands between typed letters where a text may have a blank or not. */
const perhapsBlank = "\n";

/** What a text may have between two letters, by what is typed there. */
const gaps: Readonly<Record<string, string>> = {
  "": `[${silent}\u200c]*`,
  " ": `[${silent}]*[\\s\u200c][\\s${silent}\u200c]*`,
  [perhapsBlank]: `[\\s${silent}\u200c]*`,
};

/** What a text may have for a letter or digit. */
const alikeSigns = new Map([
  ...[...alikeLetters, ..."0۰٠ 1۱١ 2۲٢ 3۳٣ 4۴٤ 5۵٥ 6۶٦ 7۷٧ 8۸٨ 9۹٩".split(" ")].map(
    (signs) => [signs[0]!, `[${signs}]`] as const,
  ),
  // The Quran's script writes some with the small alef alone, or with a "و" that bears it.
  ["ا", `(?:[${alikeLetters[0]}]|و?\u0670)`],
  ["ة", "[هةۀت]"],
]);

/** "دعای ندبه" for "دعا ندبه", "سوره ی نور" for "سوره نور". */
const ending = `(?:${gaps[perhapsBlank]}${alikeSigns.get("ی")})?`;

/**
 * A regular expression for the texts that hold the words, however either is written; capitals count as small letters.
 * Between three letters and two more, a blank may be there or not: "بندر عباس" and "بندرانزلی" are found, but "مادر"
 * isn't in "ما در".
 */
const wordsPattern = (words: string): string =>
  searchedWords(words)
    // A whole page that was copied is found by its beginning: browsers refuse a pattern for all of it.
    .replace(/(?<=^.{300}).+/u, "")
    .replaceAll(/(?<=\p{L}{3}) ?(?=\p{L}{2}|\d)/gu, perhapsBlank)
    // "آیت الکرسی" for "آیة الکرسی".
    .replaceAll(/[هت](?=\s?ال)/g, "ة")
    .replaceAll(/(\S)(\s?)/gu, (_, sign: string, gap: string) => {
      const letter = alikeSigns.get(sign) ?? sign.replace(/[\\^$.*+?()[\]{}|/]/, "\\$&");
      return letter + (gap && "اوه".includes(sign) ? ending : "") + gaps[gap];
    });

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
