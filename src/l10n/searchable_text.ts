import { toLatinDigits } from "./digits";
import { withoutDirectionMarks } from "./direction_marks";

/** Vowel signs, marks of recitation and the line that lengthens a word. */
export const marks = "\u0610-\u061a\u0640\u064b-\u065f\u06d6-\u06ed\u08f0-\u08f2";
const everyMark = new RegExp(`[${marks}]`, "g");

/** A text of the Quran's script without its marks, in the letters that it is written with. */
export const withoutMarks = (text: string): string => text.normalize("NFC").replace(everyMark, "");

/** Letters that may stand for one another, whichever a keyboard gives. Texts are compared by the first of each. */
export const alikeLetters = ["اأإآٱ", "یيى", "کك", "هةۀ"];
const firstLetters = new Map(
  alikeLetters.flatMap(([first, ...others]) => others.map((other) => [other, first!] as const)),
);
const otherLetters = new RegExp(`[${[...firstLetters.keys()].join("")}]`, "g");

/** A text as people type it: without what is above its letters, with one blank in each gap and within joined words. */
const asTyped = (text: string): string =>
  toLatinDigits(withoutMarks(withoutDirectionMarks(text)))
    .replaceAll("\u0670", "")
    .replace(otherLetters, (letter) => firstLetters.get(letter)!)
    .replace(/[\s\u200c]+/g, " ")
    // "سوره ی نور" for "سورهٔ نور".
    .replace(/ه ی(?!\p{L})/gu, "ه")
    .toLowerCase()
    .trim();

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
