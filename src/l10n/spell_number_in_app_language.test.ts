import { afterEach, expect, it } from "vitest";
import { loadLanguage } from "./language";
import { spellNumberInAppLanguage } from "./spell_number_in_app_language";

afterEach(() => loadLanguage("fa"));

it.each([
  [0, "صفر", "", "zero"],
  [12, "دوازده", "اثنى عشر", "twelve"],
  [25, "بیست و پنج", "خمسة وعشرون", "twenty five"],
  [100, "صد", "مائة", "one hundred"],
  [120, "صد و بیست", "مائة وعشرون", "one hundred twenty"],
  [604, "ششصد و چهار", "ستمائة وأربعة", "six hundred four"],
  [1000, "هزار", "ألف", "one thousand"],
  [2500, "دو هزار و پانصد", "ألفان وخمسمائة", "two thousand five hundred"],
  [10_000, "ده هزار", "عشرة آلاف", "ten thousand"],
  [21_013, "بیست و یک هزار و سیزده", "واحد وعشرون ألفًا وثلاثة عشر", "twenty one thousand thirteen"],
  [100_000, "صد هزار", "مائة ألف", "one hundred thousand"],
  [1_001_000, "یک میلیون و هزار", "مليون وألف", "one million one thousand"],
  [1e12 + 5, "یک تریلیون پنج", "تريليون وخمسة", "one Trillion five"],
])("spells %d", async (value, persian, arabic, english) => {
  for (const [code, words] of [
    ["fa", persian],
    ["ar", arabic],
    ["en", english],
    ["ur", String(value)],
  ] as const) {
    await loadLanguage(code);
    expect(spellNumberInAppLanguage(value), code).toBe(words);
  }
});
