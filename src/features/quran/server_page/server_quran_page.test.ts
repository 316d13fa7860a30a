import { expect, test } from "vitest";
import { JsonRecord } from "../../../core/api/json_record";
import { readServerQuranPage, serverPageTitle } from "./server_quran_page";

const read = (page: object) => readServerQuranPage(new JsonRecord(page));

test("a page is shown as far as the service has sent it, and recited only by way of secure links", () => {
  const reader = { id: 1, name: "قاری" };
  const page = read({
    id: 7,
    number: 12,
    sore: { id: 2, name: "بقره" },
    verse: [{ id: 1, weight: 77, arabicText: "متن", persianText: null }, { weight: 78 }, null],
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
  expect(read({ id: 8, verse: "none" })).toMatchObject({ verses: [], recitations: [] });
  expect(() => read({ number: 12 })).toThrow();
});
