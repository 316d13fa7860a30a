import { toLatinDigits } from "./digits";
import { withoutDirectionMarks } from "./direction_marks";

/** Vowel signs, marks of recitation and the line that lengthens a word. */
export const marks = "\u0610-\u061a\u0640\u064b-\u065f\u06d6-\u06ed\u08f0-\u08f2";
const everyMark = new RegExp(`[${marks}]`, "g");

/** A text of the Quran's script without its marks, in the letters that it is written with. */
export const withoutMarks = (text: string): string => text.normalize("NFC").replace(everyMark, "");

/** Letters that may stand for one another, whichever a keyboard gives. Texts are compared by the first of each. */
export const alikeLetters = ["اأإآٱ", "وؤ", "یيىئ", "کك", "هةۀ"];
const firstLetters = new Map(
  alikeLetters.flatMap(([first, ...others]) => others.map((other) => [other, first!] as const)),
);
const otherLetters = new RegExp(`[${[...firstLetters.keys()].join("")}]`, "g");

/** Each gap is one blank. A half-space beside it says nothing. */
const withEvenBlanks = (text: string): string => text.replace(/\u200c*\s[\s\u200c]*/g, " ");

const fold = (text: string): string =>
  withEvenBlanks(toLatinDigits(withoutMarks(withoutDirectionMarks(text))))
    .replace(otherLetters, (letter) => firstLetters.get(letter)!)
    // "سوره ی نور" for "سورهٔ نور".
    .replace(/ه[ \u200c]ی(?!\p{L})/gu, "ه")
    .toLowerCase();

/** People leave it out, or write another letter in its place. */
const withoutHamza = (text: string): string => text.replaceAll("ء", "");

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
export const isSameText = (one: string, other: string): boolean =>
  withoutHamza(asTyped(one)) === withoutHamza(asTyped(other));

/**
 * Keyboards make a full stop of two blanks, and copied words bring the quotation marks around them. Such signs say
 * nothing, unless they are all that is looked for.
 */
export const withoutEnds = (words: string): string =>
  words
    .trim()
    // "(عج) امام" and "امام علی (ع)" keep their brackets.
    .replace(/^(?!(?:\([^()]*\)|«[^«»]*») ?\p{L})[\s«“"'([]+(?=[^\s«“"'([])/u, "")
    .replace(/(\([^()]*\)|«[^«»]*»)[\s.،؟?!»”"')\]]*$|(?<=[^\s.،؟?!»”"')\]])[\s.،؟?!»”"')\]]+$/, "$1");

/** What is looked for, however it was typed: its letters, its digits and its blanks are each written in one way. */
export const typedWords = (words: string): string => withoutEnds(asTyped(words));

/** What is looked for as it stands in a `searchableText`. */
export const searchedWords = (words: string): string => withoutHamza(typedWords(words));

/** All spellings of a text, one a line, for a column that is searched for `searchedWords`. */
export function searchableText(text: string): string {
  const folded = withoutHamza(fold(text));
  return [...new Set(spellings.map((spell) => spell(folded)))].join("\n");
}
