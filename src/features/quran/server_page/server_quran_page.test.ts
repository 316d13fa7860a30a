import { expect, test } from "vitest";
import { JsonRecord } from "../../../core/api/json_record";
import { readServerQuranPage, serverPageTitle } from "./server_quran_page";

const read = (page: object) => readServerQuranPage(new JsonRecord(page));

const verse = { id: 1, weight: 77, arabicText: "متن", persianText: null };

test("a page is recited only by way of secure links", () => {
  const reader = { id: 1, name: "قاری" };
  const page = read({
    id: 7,
    number: 12,
    sore: { id: 2, name: "بقره" },
    verse: [verse],
    pageReader: [
      { id: 1, voice: "/sounds/12.mp3", reader },
      { id: 2, voice: "https://sounds.example/12.mp3" },
      { id: 3, voice: "http://sounds.example/12.mp3", reader },
      { id: 4, voice: null, reader },
    ],
  });
  expect(serverPageTitle(page)).toBe("سوره بقره (صفحه 12)");
  expect(page.verses).toEqual([{ id: 1, number: 77, arabicText: "متن", persianText: "" }]);
  expect(page.recitations.map(({ link, reciter }) => [link, reciter])).toEqual([
    ["http://localhost/sounds/12.mp3", "قاری"],
    ["https://sounds.example/12.mp3", ""],
  ]);
  expect(read({ id: 8, verse: [verse] }).recitations).toEqual([]);
});

test.each([
  ["no id", { verse: [verse] }],
  ["no verses", { id: 7, verse: "none" }],
  ["a verse without its text", { id: 7, verse: [verse, { id: 2, weight: 78, arabicText: " " }] }],
  ["nothing in the place of a verse", { id: 7, verse: [verse, null] }],
])("a page with %s is none", (_what, page) => {
  expect(() => read(page)).toThrow();
});
