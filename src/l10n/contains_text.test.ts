import { expect, it } from "vitest";
import { containsText } from "./contains_text";

it.each([
  ["الرحمن", "ٱلرَّحۡمَٰنِ ٱلرَّحِيمِ"],
  ["رب العالمین", "ٱلۡحَمۡدُ لِلَّهِ رَبِّ ٱلۡعَٰلَمِينَ"],
  ["الصلاة", "وَيُقِيمُونَ ٱلصَّلَوٰةَ"],
  ["السماوات", "مَا فِي ٱلسَّمَٰوَٰتِ"],
  ["كتابخانة", "کتابخانه"],
  ["قبله نما", "قبله‌نما"],
  ["قبله‌نما", "قبله نما"],
  ["می خوانم", "میخوانم را می‌خوانم"],
  [" AI ", "دستیار ai"],
])("finds %s in %s", (words, text) => {
  expect(containsText(words)(text)).toBe(true);
});

it.each([
  ["نور", "مَن وَرَآءَ"],
  ["قل", "قَالَ"],
  ["دعا", null],
])("does not find %s in %s", (words, text) => {
  expect(containsText(words)(text)).toBe(false);
});
