import { alikeLetters, marks, typedWords } from "./searchable_text";

/** What a text may have behind a letter that is typed without it: also a small alef, a hamza, and signs of direction. */
const silent = `${marks}\u0670ء\u061c\u200d-\u200f\u202a-\u202e\u2066-\u2069`;

/** They count as blanks: "امام زمان عج" finds "امام زمان (عج)", and the other way round. */
const brackets = "()\\[\\]«»";

/** Nobody types them in a search: "با دشواری آسانی است" finds "با دشواری، آسانی است". */
const stops = "،؛:.!؟?,;–—\\-";

/** What a text may have between two typed letters. "کتاب(ها)" and "می‌خوانم" are typed as one word. */
const withinWord = `[${silent}${brackets}\u200c]*`;
const perhapsBetweenWords = `[${silent}${brackets}${stops}\u200c\\s]*`;
const betweenWords = `[${silent}]*[${brackets}${stops}\u200c\\s]${perhapsBetweenWords}`;

/** Arabic joins an "and" to the word behind it. */
const wordStart = `(?:^|\\s)(?:[وف][${marks}]*)?`;
const wordEnd = `(?![${silent}]*[^\\P{L}${silent}])`;

/** The Quran's script has it for an alef, alone or on a "و" that isn't read. */
const smallAlef = "و?\u0670";
/** On a letter that is read it is silent. Looking back for that letter instead, Safari would take ten times as long. */
const silentAlef = "(?:\u0670|(?!\u0670))";

/** A typed hamza that a text may have on another letter, or not at all. */
const innerHamza = "\u0674";

/** What a text may have for a typed letter or digit, where that isn't the same sign alone. */
const alikeSigns = new Map([
  ...[...alikeLetters, ..."0۰٠ 1۱١ 2۲٢ 3۳٣ 4۴٤ 5۵٥ 6۶٦ 7۷٧ 8۸٨ 9۹٩".split(" ")].map(
    (signs) => [signs[0]!, `[${signs}]`] as const,
  ),
  ["ا", `(?:[${alikeLetters[0]}]|${smallAlef})`],
  ["ة", "[هةۀت]"],
  // A hamza may stand on another letter, or be left out: "مسؤول", "مسئول", "مسوول".
  ["أ", `(?:[${alikeLetters[0]}ئء]|${smallAlef})`],
  ["و", `(?:ؤ|و${silentAlef})`],
  ["ؤ", "[وؤئء\u0654]"],
  ["ی", `(?:[یيئ]|ى${silentAlef})`],
  ["ئ", "[یيىئؤء\u0654]"],
  [innerHamza, "[ئؤ]?"],
  // At a word's end: "علماء" finds "علما", "علمای" and "علمائشان", but "نساء" isn't in "انسان", nor "اسراء" in "اسرائیل".
  ["ء", `(?:ء|[ئؤ](?![یي]\\p{L})|[یيى]?${wordEnd})`],
]);

const signPattern = (sign: string): string =>
  alikeSigns.get(sign) ?? sign.replace(/[\\^$.*+?()[\]{}|/]/, "\\$&");

/** "دعای ندبه" for "دعا ندبه", "سوره ی نور" for "سوره نور". But "و در" isn't in "وی در". */
const ending = `(?:${perhapsBetweenWords}${alikeSigns.get("ی")})?`;

const wordPattern = (word: string): string =>
  Array.from(word, signPattern).join(withinWord) + (/.[اوه]$/.test(word) ? ending : "");

/** Of brackets and stops alone, the first is looked for: a pattern of many might take for ever. */
const splitWords = (text: string): readonly string[] =>
  text.match(new RegExp(`[^ ${brackets}${stops}]+`, "g")) ?? [text.charAt(0)];

/** The words as they were typed, with another letter where a text may have one of several: "آیة الکرسی" for "آیت الکرسی". */
export const spell = (words: string): string =>
  typedWords(words)
    // A whole page that was copied is found by its beginning: browsers refuse a pattern for all of it.
    .replace(/(?<=^.{300}).+/u, "")
    // "قراءت" for "قرائت", "جبرئیل" for "جبریل".
    .replaceAll(/ء+(?=\p{L})|(?<=جبر)ئ/gu, innerHamza)
    // "اسرایل" for "اسرائیل".
    .replaceAll(/(?<=\p{L}ا)یل/gu, `${innerHamza}یل`)
    // "آیت الکرسی" for "آیة الکرسی".
    .replaceAll(/[هت](?= ?ال)/g, "ة")
    // "هیات" for "هیئت", "مسئله" for "مساله".
    .replaceAll(/(?<=\p{L}{2})[ائ](?=ت|له)/gu, "أ")
    // "مسئول" for "مسوول".
    .replaceAll(/(?<=\p{L})[وئ]و/gu, "ؤو");

/** For texts that hold `spell`ed words with the same blanks. */
export const phrasePattern = (spelled: string): string =>
  splitWords(spelled).map(wordPattern).join(betweenWords);

/** For texts that have the letters of `spell`ed words as whole words, whichever blanks are among them. */
export function lettersPattern(spelled: string): string {
  const letters = splitWords(spelled).join("").replaceAll("ء", "");
  return wordStart + Array.from(letters, signPattern).join(perhapsBetweenWords) + wordEnd;
}

/**
 * Where people write a blank or none: between three letters and two more, as in "بندر عباس" and "بندرانزلی", before an
 * ending, as in "آن ها", and behind an "و" that joins words, as in "پدر ومادر". But "مادر" isn't in "ما در".
 */
const perhapsBlank = /(?<=\p{L}{3}|\p{L}{2} و) ?(?=\p{L}{2}|\d)|(?<=\p{L}{2}) (?=ها|تر)/u;

/** A regular expression for the texts that hold the words, however either is written; capitals count as small letters. */
const wordsPattern = (words: string): string =>
  spell(words).split(perhapsBlank).map(phrasePattern).join(perhapsBetweenWords);

/** Gives a test of whether a text holds the words, however they are typed. */
export function containsText(words: string, toPattern = wordsPattern): (text: string | null) => boolean {
  const wanted = new RegExp(toPattern(words), "iu");
  return (text) => text !== null && text !== "" && wanted.test(text);
}

/** The same test in SQL, for the texts of a column, with the value for its question mark. */
export const columnContains = (
  column: string,
  words: string,
  toPattern = wordsPattern,
): readonly [sql: string, value: string] => [`${column} REGEXP ?`, toPattern(words)];
