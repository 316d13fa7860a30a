import { beforeAll, describe, expect, it } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startTestSession } from "../../../../service/start_test_session";
import type { QuranReaderArguments } from "../../quran/reader/quran_reader_holder";
import { loadSectionFilter } from "../filter/load_section_filter";
import { changeGroup, type SectionFilter } from "../records/search_filter";
import { searchQuran } from "./search_quran";

let open: SectionFilter;

beforeAll(async () => {
  await startTestSession();
  await openTestDatabases();
  open = await loadSectionFilter("quran");
});

const narrow = (chosen: Record<string, (string | number)[]>): SectionFilter =>
  Object.entries(chosen).reduce(
    (filter, [key, values]) =>
      changeGroup(filter, { ...filter.groups.find((group) => group.key === key)!, chosen: values }),
    open,
  );

async function find(query: string, filter?: SectionFilter, page = 0, count = 11) {
  const hits = await searchQuran({ query, filter, page, count, signal: new AbortController().signal });
  return hits.map(({ target }) => {
    const { sura, verse } = target.values as QuranReaderArguments;
    return [sura, verse].filter(Boolean).join(":");
  });
}

describe("sura names", () => {
  it.each([
    ["بقره", ["2"]],
    ["سوره بقره", ["2"]],
    ["السورة البقرة", ["2"]],
    ["سوره ی بقره", ["2"]],
    ["الرحمن", ["55"]],
    ["یاسین", ["36"]],
    ["سوره توحید", ["112"]],
    ["سوره والعصر", ["103"]],
    ["سوره ی و الشمس", ["91"]],
    ["والضحى", ["93"]],
    ["قل هوالله احد", ["112"]],
    ["هل أتی", ["76"]],
    ["فاتحة الكتاب", ["1"]],
    ["براءت", ["9"]],
    ["الم نشرح", ["94"]],
    ["إنا أنزلناه", ["97"]],
    ["والتین", ["95"]],
    ["نساء", ["4"]],
  ])("finds %s", async (query, suras) => {
    expect(await find(query)).toEqual(suras);
  });

  it("are all that is searched until the user asks for the Quran", async () => {
    expect(await find("الصراط المستقیم")).toEqual([]);
  });
});

describe("verses", () => {
  it.each([
    ["with everything chosen, as at the start", {}, ["1:6", "37:118"]],
    ["in the whole Quran", { quran_section: ["verse"] }, ["1:6", "37:118"]],
    ["in a sura", { quran_surah: [1] }, ["1:6"]],
    ["in pages", { quran_section: ["page"], quran_page: [449, 450, 451] }, ["37:118"]],
    ["in a juz", { quran_section: ["juz"], quran_juz: [1] }, ["1:6"]],
    // A choice in a group that does not count now changes nothing.
    ["past another scope", { quran_section: ["verse"], quran_juz: [1] }, ["1:6", "37:118"]],
    ["not when only names are wanted", { quran_section: ["verse"], search_in: ["quran_surah_title"] }, []],
  ])("are found %s", async (_, chosen, verses) => {
    expect(await find("الصراط المستقیم", narrow(chosen))).toEqual(verses);
  });

  it("come page by page until none is left", async () => {
    const filter = narrow({ quran_section: ["verse"], search_in: ["verse_text"], quran_surah: [55] });
    const all = await find("فبأي آلاء ربكما تكذبان", filter, 0, 100);
    const pages = await Promise.all([0, 1, 2, 3].map((page) => find("فبأي آلاء ربكما تكذبان", filter, page)));
    expect(all).toHaveLength(31);
    expect(pages.map(({ length }) => length)).toEqual([11, 11, 9, 0]);
    expect(pages.flat()).toEqual(all);
  });
});
