import { beforeEach, expect, it } from "vitest";
import { DatabaseProvider } from "../../../core/database/database_provider";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { openMemoryEngine } from "../../../platform/database/open_memory_engine";
import { MemoryFiles } from "../../../platform/files/memory_files";
import { MemorySettingsStorage } from "../../../platform/settings_storage/memory_settings_storage";
import {
  addSearchKeyword,
  clearSearchHistory,
  deleteSearchHistoryEntry,
  findSearchHistory,
} from "./search_history_entries";

beforeEach(async () => {
  const settings = await SettingsStore.open(new MemorySettingsStorage());
  const provider = new DatabaseProvider(await openMemoryEngine(), settings, new MemoryFiles());
  serviceRegistry.clear();
  serviceRegistry.registerInstanceIfAbsent(DatabaseProvider, provider);
});

const keywords = async (text: string) => (await findSearchHistory(text)).map(({ keyword }) => keyword);

it("keeps each text once, unless a kept one contains it", async () => {
  for (const text of ["نماز", "وقت نماز", "نماز", "وقت", "it's"]) await addSearchKeyword(text);
  expect(await keywords("")).toEqual(["نماز", "وقت نماز", "it's"]);
  expect(await keywords("وقت")).toEqual(["وقت نماز"]);
  expect(await keywords("'")).toEqual(["it's"]);
  expect(await keywords("_")).toEqual([]);
  expect([await deleteSearchHistoryEntry(2), await deleteSearchHistoryEntry(2)]).toEqual([true, false]);
  expect([await clearSearchHistory(), await clearSearchHistory()]).toEqual([2, 0]);
});

it.each([
  ["۱۲", "حزب 12"],
  ["12", "صفحهٔ ١٢"],
  ["\u200fعلي\u200e", "علی"],
  ["آية  اول", "ایه‌اول"],
  ["آنها.", "آن‌ها"],
  ["سوره بقره", "سورهٔ بقره"],
  ["سوره ی بقره", "سوره‌ی بقره"],
  ["واقعاً اولین جزء", "واقعا اوّلین جزء"],
  ["از ما", "یاد از ما"],
  ["معنی سوره آنها", "معنی سورهٔ آن‌ها"],
  ["کتاب خانه محل", "کتابخانهٔ\nمحله"],
  ["ai?", "دستیار AI?"],
  ["[^a-b]*", "x[^A-B]*"],
])("finds %s in %s, and nothing else", async (words, keyword) => {
  for (const text of [keyword, "-_^?*[]ab", "آزمایش"]) await addSearchKeyword(text);
  expect(await keywords(words)).toEqual([keyword]);
});
