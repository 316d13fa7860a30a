import { toLatinDigits } from "./digits";

/**
 * What is one number in spite of its groups, as regular expressions in which # is a digit, + may be 00, and a hyphen is
 * any gap: a blank, a hyphen, a dash or " - ". What may as well be hours, dates, prices or pages doesn't belong here:
 * they would be read in the wrong order.
 */
const shapes = [
  // Accounts, when the letters "IR" don't stand before them
  "##-####-####-####-####-####-##",
  // Bank cards, but neither a part of another long number nor four years
  "(?<!####-)(?!1[349]|20[012])####-####-####-####(?!-####)",
  // Phones, but not a short one such as 021-1820 with a year behind it
  "0##-########",
  "0##-(?!1)####-####",
  "0##-###-###-##",
  "0##-##-##-##-##",
  "0##-#####",
  // Mobile phones
  "09##-#######",
  "09##-###-####",
  "09##-###-##-##",
  "09##-##-##-###",
  // Both from abroad
  "+98-##-########",
  "+98-##-####-####",
  "+98-##########",
  "+98##########",
  "+98-###-#######",
  "+98-###-###-####",
  "+98-###-###-##-##",
  // Books
  "97[89](?:-#{1,7}){3}-#",
];

const anyShape = shapes
  .join("|")
  .replaceAll("+", "(?:\\+|00)")
  .replaceAll("#", "\\d")
  .replaceAll("-", "[\\s\\p{Pd}]{1,3}");

/** Neither at the end of a price or a web address nor at the beginning of a longer number. */
const groupedNumbers = new RegExp(`(?<![a-z\\d]\\S?)(${anyShape})(?!\\d)`, "iu");

/**
 * The pieces of a text, of which every second one is a number in groups. A line in Persian shows the last group first,
 * unless the number has a direction of its own.
 */
export function splitAtGroupedNumbers(text: string): string[] {
  let end = 0;
  return toLatinDigits(text)
    .split(groupedNumbers)
    .map((piece) => {
      const start = end;
      end += piece.length;
      return text.slice(start, end);
    });
}
