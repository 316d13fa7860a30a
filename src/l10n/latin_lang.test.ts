import { expect, it } from "vitest";
import { keepStarts, splitAtLatin } from "./latin_lang";

it.each([
  ["شماره پیگیری: AB12cd34", ["AB12cd34"]],
  ["کد 3f9a، تا 25 روز", ["3f9a"]],
  ["کد 3f-9a را در Chapter 12 of Book 7 ببینید", ["3f-9a", "Chapter 12 of Book"]],
  ["See you at 5\nساعت 5 می‌بینمت\n7 pm", ["See you at 5", "7 pm"]],
  ["کتابِPDF2 و mp3ها", ["PDF2", "mp3"]],
  ["شبای IR12 0170 0000 0010 1234 5678 90 به نام", ["IR12 0170 0000 0010 1234 5678 90"]],
  ["از 12 تا 1403/05/01", []],
  ["سند PDF با 12 صفحه", []],
])("finds what is Latin in %o", (text, latin) => {
  const pieces = splitAtLatin(text);
  expect(pieces.filter((_, place) => place % 2 === 1)).toEqual(latin);
  expect(pieces.join("")).toBe(text);
});

it("marks the lines in Persian that begin with a Latin word, and no others", () => {
  const text = ["GPS جای گوشی", "۲. (PDF) کتاب", "Version 2", "گوشی GPS دارد", "", "۱۴۰۳"];
  const marked = keepStarts(text.join("\n")).split("\n");
  expect(marked.map((line) => line.startsWith("\u200f"))).toEqual([true, true, false, false, false, false]);
});

it("reads a long text of short lines once", () => {
  const start = performance.now();
  splitAtLatin(keepStarts("1\u2028".repeat(50_000)));
  expect(performance.now() - start).toBeLessThan(1000);
});
