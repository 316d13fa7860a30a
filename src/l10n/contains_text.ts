import { toLatinDigits } from "./digits";
import { withoutDirectionMarks } from "./direction_marks";

/** Vowel signs, marks of recitation and the line that lengthens a word. */
const marks = /[\u0610-\u061a\u0640\u064b-\u065f\u06d6-\u06ed\u08f0-\u08f2]/g;

/** A text of the Quran's script without its marks, in the letters that it is written with. */
export const withoutMarks = (text: string): string => text.normalize("NFC").replace(marks, "");

/** Letters that may stand for one another, whichever a keyboard gives. Texts are compared by the first of each. */
const alikeLetters = ["اأإآٱ", "وؤ", "یيىئ", "کك", "هة"];
const firstLetters = new Map([
  ["ء", ""],
  ...alikeLetters.flatMap(([first, ...others]) => others.map((other) => [other, first!] as const)),
]);
const otherLetters = new RegExp(`[${[...firstLetters.keys()].join("")}]`, "g");

const fold = (text: string): string =>
  toLatinDigits(withoutMarks(withoutDirectionMarks(text)))
    .replace(otherLetters, (letter) => firstLetters.get(letter)!)
    .replace(/\s+/g, " ")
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

/** The words as they stand in a `searchableText`, however they were typed. */
export const searchedWords = (words: string): string =>
  fold(words.trim()).replaceAll("\u0670", "").replaceAll("\u200c", " ");

/** Whether two texts say the same, however their letters, blanks and ends of lines are written. */
export const isSameText = (one: string, other: string): boolean =>
  searchedWords(one) === searchedWords(other);

/** All spellings of a text, one a line, for a column that is searched or for `containsText`. */
export function searchableText(text: string): string {
  const folded = fold(text);
  return [...new Set(spellings.map((spell) => spell(folded)))].join("\n");
}

/** Gives a test of whether a text holds the words, however they are typed. */
export function containsText(words: string): (text: string | null) => boolean {
  const wanted = searchedWords(words);
  return (text) => text !== null && text !== "" && searchableText(text).includes(wanted);
}

/** The same with digits and blanks. */
const alikeSigns = [
  ...alikeLetters,
  ..."0۰٠ 1۱١ 2۲٢ 3۳٣ 4۴٤ 5۵٥ 6۶٦ 7۷٧ 8۸٨ 9۹٩".split(" "),
  " \n\u00a0\u200c",
];

function signPattern(sign: string): string {
  const cases = new Set([sign.toLowerCase(), sign.toUpperCase()]);
  const forms = alikeSigns.find((group) => group.includes(sign)) ?? [...cases].join("");
  return forms.length > 1 || "*?[".includes(sign) ? `[${forms}]` : sign;
}

/**
 * A pattern for SQL's GLOB that fits the texts with the words, whichever digits, letters and blanks either has. It is
 * for what has no column of `searchableText`s and is too much to be read for each search.
 */
export function textPattern(words: string): string {
  const signs = withoutDirectionMarks(words).trim().replace(/\s+/g, " ");
  return `*${Array.from(signs, signPattern).join("")}*`;
}
