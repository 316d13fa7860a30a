const units = [
  ..."صفر یک دو سه چهار پنج شش هفت هشت نه ده یازده دوازده".split(" "),
  ..."سیزده چهارده پانزده شانزده هفده هجده نوزده".split(" "),
];
const tens = " ده بیست سی چهل پنجاه شصت هفتاد هشتاد نود".split(" ");
const hundreds = " صد دویست سیصد چهارصد پانصد ششصد هفتصد هشتصد نهصد".split(" ");
const scales = [
  { size: 1e12, name: "تریلیون" },
  { size: 1e9, name: "میلیارد" },
  { size: 1e6, name: "میلیون" },
  { size: 1e3, name: "هزار" },
];

/** A whole number from 0 to 999 trillion in Persian words, such as "دو هزار و پانصد". */
export function numberToPersianWords(value: number): string {
  if (value === 0) return units[0]!;
  const words: string[] = [];
  for (const { size, name } of scales) {
    const group = Math.floor(value / size) % 1000;
    if (group === 1 && size === 1e3) words.push(name);
    else if (group > 0) words.push(`${wordsBelowThousand(group)} ${name}`);
  }
  if (value % 1000 > 0) words.push(wordsBelowThousand(value % 1000));
  // A single trillion takes no "and" after it.
  return words.join(" و ").replace(/^یک تریلیون و /, "یک تریلیون ");
}

function wordsBelowThousand(value: number): string {
  const rest = value % 100;
  const words = value >= 100 ? [hundreds[Math.floor(value / 100)]!] : [];
  if (rest > 19) words.push(tens[Math.floor(rest / 10)]!);
  const last = rest > 19 ? rest % 10 : rest;
  if (last > 0) words.push(units[last]!);
  return words.join(" و ");
}
