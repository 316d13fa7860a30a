import { beforeEach, expect, test } from "vitest";
import { dictionaryWords } from "../../../data/dictionary_words";
import { openTestDatabases } from "../../../service/open_test_databases";
import { startTestSession } from "../../../service/start_test_session";
import {
  listDictionaryLetters,
  listDictionarySubjects,
  listDictionaryWordsOfSubject,
  searchDictionaryWords,
} from "./dictionary";
import { DictionarySearchHolder } from "./search/dictionary_search_holder";

beforeEach(async () => {
  await startTestSession();
  await openTestDatabases();
});

const namesOf = (entries: readonly { name: string }[]) => entries.map(({ name }) => name);

test("every word stands under its letter and its subject, in the order of the alphabet", async () => {
  const letters = await listDictionaryLetters();
  expect(letters.map(({ letter }) => letter).join("")).toMatch(/^ابپ.*وهی$/);
  expect(letters.flatMap(({ words }) => words)).toHaveLength(dictionaryWords.length);
  for (const { letter, count, words } of letters) {
    expect(count).toBe(words.length);
    for (const { name } of words) expect(name[0]).toBe(letter);
  }
  expect(namesOf(letters.find(({ letter }) => letter === "ن")!.words)).toEqual([
    "نجف",
    "نرجس خاتون",
    "نعمانی",
    "نواب اربعه",
    "نهج‌البلاغه",
    "نیمه شعبان",
  ]);

  const subjects = await listDictionarySubjects();
  const words = await Promise.all(subjects.map(({ id }) => listDictionaryWordsOfSubject(id)));
  expect(subjects.map(({ count }) => count)).toEqual(words.map(({ length }) => length));
  expect(words.flat()).toHaveLength(dictionaryWords.length);
});

test("a search finds the text anywhere in the names, however it is typed", async () => {
  expect(namesOf(await searchDictionaryWords("مسجد")).toSorted()).toEqual([
    "مسجد جمکران",
    "مسجد سهله",
    "مسجد کوفه",
  ]);
  expect(namesOf(await listDictionarySubjects("خاص"))).toEqual(["اشخاص"]);
  // By a keyboard without its letters, by an Arabic one, and with a blank in place of the half one.
  for (const typed of ["بقیه الله", "كربلا", "صاحب الزمان "]) {
    expect(await searchDictionaryWords(typed)).toHaveLength(1);
  }
  expect(await searchDictionaryWords("%")).toEqual([]);
});

test("results belong to what was typed last", async () => {
  const holder = new DictionarySearchHolder();
  await Promise.all([holder.search("م"), holder.search("مشهد"), holder.search("قم")]);
  expect(holder.state).toMatchObject({ data: { query: "قم", subjects: [] } });
  expect(holder.state).toHaveProperty("data.words.length", 2);
  await holder.search("");
  expect(holder.state).toMatchObject({ data: { query: "", words: [] } });
});
