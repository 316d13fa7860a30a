import { toLatinDigits } from "./digits";
import { withoutDirectionMarks } from "./direction_marks";

/** Vowel signs, marks of recitation and the line that lengthens a word. */
const marks = /[\u0610-\u061a\u0640\u064b-\u065f\u06d6-\u06ed\u08f0-\u08f2]/g;

/** A text of the Quran's script without its marks, in the letters that it is written with. */
export const withoutMarks = (text: string): string => text.normalize("NFC").replace(marks, "");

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

/** Keyboards make a full stop of two blanks. So one at the end says nothing, unless it is all that is looked for. */
const withoutEnd = (words: string): string => words.replace(/(?<=[^\s.،؟?!])[\s.،؟?!]+$/, "");

/** What is looked for as it stands in a `searchableText`, however it was typed. */
export const searchedWords = (words: string): string => withoutEnd(asTyped(words));

/** All spellings of a text, one a line, for a column that is searched or for `searchableContains`. */
export function searchableText(text: string): string {
  const folded = fold(text);
  return [...new Set(spellings.map((spell) => spell(folded)))].join("\n");
}

/**
 * Gives a test of whether a `searchableText` holds the words. Between three letters and two more, a blank may be there
 * or not: "بندر عباس" and "بندرانزلی" are found, but "مادر" isn't in "ما در".
 */
export function searchableContains(words: string): (searchable: string) => boolean {
  const pattern = searchedWords(words)
    .replaceAll(/[\\^$.*+?()[\]{}|/]/g, "\\$&")
    .replaceAll(/(?<=\p{L}{3}) ?(?=\p{L}{2}|\d)/gu, " ?")
    // "دعا ندبه" for "دعای ندبه".
    .replaceAll(/(?<=[او]) /g, "ی? ")
    // "آیت الکرسی" for "آیة الکرسی".
    .replaceAll(/[هت](?= \??ال)/g, "[هت]");
  const wanted = new RegExp(pattern, "u");
  return (searchable) => wanted.test(searchable);
}

/** Gives a test of whether a text holds the words, however they are typed. */
export function containsText(words: string): (text: string | null) => boolean {
  const isFound = searchableContains(words);
  return (text) => text !== null && text !== "" && isFound(searchableText(text));
}

const blanks = " \n\u00a0\u200c";

/** The same with digits and blanks. */
const alikeSigns = [...alikeLetters, ..."0۰٠ 1۱١ 2۲٢ 3۳٣ 4۴٤ 5۵٥ 6۶٦ 7۷٧ 8۸٨ 9۹٩".split(" "), blanks];

function signPattern(sign: string): string {
  const cases = new Set([sign.toLowerCase(), sign.toUpperCase()]);
  const forms = alikeSigns.find((group) => group.includes(sign)) ?? [...cases].join("");
  return forms.length > 1 || "*?[".includes(sign) ? `[${forms}]` : sign;
}

/** Words that may as well be joined: "کتاب خانه", but not "از ما", which would be found in "آزمایش". */
const joinable = /^(\p{L}{3,} )+\p{L}{2,}$/u;

/** What `searchedWords` takes off, as far as Persian texts have it. */
const takenOff = "ء\u064b\u064c\u064d\u064e\u064f\u0650\u0651\u0652\u0654\u0670";

const without = (signs: string, column: string): string =>
  Array.from(signs).reduce((sql, sign) => `replace(${sql}, char(${sign.codePointAt(0)}), '')`, column);

/**
 * SQL for whether a column's text contains the words, whichever digits, letters and blanks either has, with the value for
 * its question mark. It is for what has no column of `searchableText`s and is too much to be read for each search.
 */
export function columnContains(column: string, words: string): readonly [sql: string, value: string] {
  const typed = searchedWords(words);
  const pattern = (text: string) => `*${Array.from(text, signPattern).join("")}*`;
  const bare = `replace(replace(${without(takenOff, column)}, 'ه ی ', 'ه '), 'ه\u200cی ', 'ه ')`;
  if (joinable.test(typed)) return [`${without(blanks, bare)} GLOB ?`, pattern(typed.replaceAll(" ", ""))];
  // With the halves of words apart and joined. The limit keeps SQLite from making the bare text twice.
  const both = `bare || char(10) || ${without("\u200c", "bare")}`;
  return [`(SELECT ${both} GLOB ? FROM (SELECT ${bare} AS bare LIMIT 1))`, pattern(typed)];
}
