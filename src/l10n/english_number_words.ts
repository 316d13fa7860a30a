const units = [
  ..."zero one two three four five six seven eight nine ten eleven twelve".split(" "),
  ..."thirteen fourteen fifteen sixteen seventeen eighteen nineteen".split(" "),
];
const tens = " ten twenty thirty forty fifty sixty seventy eighty ninety".split(" ");
const scales = [
  { size: 1e12, name: "Trillion" },
  { size: 1e9, name: "billion" },
  { size: 1e6, name: "million" },
  { size: 1e3, name: "thousand" },
];

/** A whole number from 0 to 999 trillion in English words, such as "one thousand two hundred". */
export function numberToEnglishWords(value: number): string {
  if (value === 0) return units[0]!;
  const words: string[] = [];
  for (const { size, name } of scales) {
    const group = Math.floor(value / size) % 1000;
    if (group > 0) words.push(...wordsBelowThousand(group), name);
  }
  words.push(...wordsBelowThousand(value % 1000));
  return words.join(" ");
}

function wordsBelowThousand(value: number): string[] {
  const rest = value % 100;
  const words = value >= 100 ? [units[Math.floor(value / 100)]!, "hundred"] : [];
  if (rest > 19) words.push(tens[Math.floor(rest / 10)]!);
  const last = rest > 19 ? rest % 10 : rest;
  if (last > 0) words.push(units[last]!);
  return words;
}
