/**
 * The `lang` of what may stand in Latin letters alone, such as an address, a file's name or a code. The app's own font
 * draws every digit in Persian, also among these; an element with this `lang` has another one.
 */
export const latinLang = (text: string): "en" | undefined =>
  /[a-z]/i.test(text) && !/\p{Script=Arabic}/u.test(text) ? "en" : undefined;

/**
 * A line without any other letters, or in another text whatever lies between the first and the last Latin letter, and
 * an account's number with all its groups. The lines end where `^` and `$` see their ends, or a long text of short lines
 * would be read again from each of them.
 */
const latinPieces =
  /(^[^\p{scx=Arabic}a-z\n\r\u2028\u2029]*[a-z][^\p{scx=Arabic}\n\r\u2028\u2029]*$|\bir\d\d(?: \d{4}){5} \d\d|(?<![^\p{scx=Arabic}\s])[^\p{scx=Arabic}a-z\s]*[a-z](?:[^\p{scx=Arabic}\n\r\u2028\u2029]*[a-z])?[^\p{scx=Arabic}\s]*)/gimu;

/** A Persian line that begins with a Latin word. */
const latinStarts = /^(?=[^\p{L}\n\r\u2028\u2029]*[a-zA-Z])(?=.*(?=\p{L})\p{Script=Arabic})/gmu;

/**
 * Browsers let a line run the way of its first letter. The sign that this puts before a Persian one, and that nobody
 * sees, keeps a Latin word at its beginning there.
 */
export const keepStarts = (text: string): string => text.replace(latinStarts, "\u200f");

/** The pieces of a text, of which every second one is Latin and has a `lang` of its own, for the sake of its digits. */
export function splitAtLatin(text: string): string[] {
  if (!/\d/.test(text)) return [text];
  const pieces = [""];
  for (const [place, piece] of text.split(latinPieces).entries()) {
    if (place % 2 === 1 && /\d/.test(piece)) pieces.push(piece, "");
    else pieces[pieces.length - 1] += piece;
  }
  return pieces;
}
