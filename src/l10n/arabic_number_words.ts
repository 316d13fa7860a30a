/**
 * Spells whole numbers in Arabic by splitting them into groups of three digits, largest scale
 * first, and joining the words with "and". The leading space in each word list makes entry 0
 * empty, so a digit is its own index.
 */
const units = [..." واحد اثنان ثلاثة أربعة خمسة ستة سبعة ثمانية تسعة عشرة".split(" "), "أحد عشر", "اثنى عشر"];
const tens = " عشر عشرون ثلاثون أربعون خمسون ستون سبعون ثمانون تسعون".split(" ");
const hundreds = " مائة مئتان ثلاثمائة أربعمائة خمسمائة ستمائة سبعمائة ثمانمائة تسعمائة".split(" ");
const scales = [
  { size: 1e12, one: "تريليون", two: "تريليونان", few: "تريليونات", many: "تريليونًا" },
  { size: 1e9, one: "مليار", two: "ملياران", few: "مليارات", many: "مليارًا" },
  { size: 1e6, one: "مليون", two: "مليونان", few: "ملايين", many: "مليونًا" },
  { size: 1e3, one: "ألف", two: "ألفان", few: "آلاف", many: "ألفًا" },
];

/** A whole number from 1 to 999 trillion in Arabic words, such as "ألفان وخمسمائة". 0 has no word. */
export function numberToArabicWords(value: number): string {
  const words: string[] = [];
  for (const { size, one, two, few, many } of scales) {
    // For 2500 the thousands group is 2, which has a word of its own and needs no number before
    // it.
    const group = Math.floor(value / size) % 1000;
    if (group === 1) words.push(one);
    else if (group === 2) words.push(two);
    else if (group > 0) {
      // The noun follows the count: 3 to 10 take `few`, 15 takes `many`, and round hundreds such
      // as 300 take `one`.
      const counted = group % 100 === 0 ? one : group <= 10 ? few : many;
      words.push(`${wordsBelowThousand(group)} ${counted}`);
    }
  }
  if (value % 1000 > 0) words.push(wordsBelowThousand(value % 1000));
  return words.join(" و");
}

function wordsBelowThousand(value: number): string {
  const rest = value % 100;
  const unit = units[rest % 10]!;
  const ten = tens[Math.floor(rest / 10)]!;
  const words = value >= 100 ? [hundreds[Math.floor(value / 100)]!] : [];
  // Units come before tens: 25 is five "and" twenty, while 15 joins its two words with a space.
  // Numbers up to 12 come straight from the list.
  if (rest > 19) words.push(...(rest % 10 > 0 ? [unit, ten] : [ten]));
  else if (rest > 12) words.push(`${unit} ${ten}`);
  else if (rest > 0) words.push(units[rest]!);
  return words.join(" و");
}
