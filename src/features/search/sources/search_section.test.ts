import { afterEach, expect, it, vi } from "vitest";
import { startTestSession } from "../../../../service/start_test_session";
import { loadSectionFilter } from "../filter/load_section_filter";
import { changeGroup, type SectionFilter } from "../records/search_filter";
import type { SearchSection } from "../records/search_section";
import type { SearchRequest } from "./search_request";
import { searchSection } from "./search_section";

const search = (section: SearchSection, request: Partial<SearchRequest> = {}) =>
  searchSection(section, {
    query: "دعا",
    count: 11,
    page: 0,
    signal: new AbortController().signal,
    ...request,
  });

const narrow = (filter: SectionFilter, key: string, chosen: (string | number)[]): SectionFilter =>
  changeGroup(filter, { ...filter.groups.find((group) => group.key === key)!, chosen });

const parametersOf = ({ url }: Request) => {
  const { searchParams } = new URL(url);
  return Object.fromEntries([...searchParams.keys()].map((key) => [key, searchParams.getAll(key).join()]));
};

afterEach(() => void vi.unstubAllEnvs());

it.each<[SearchSection, string, string, object]>([
  ["courses", "سوره‌ها در یک نگاه", "آنلاین", { screen: "CourseDetailsScreen", values: { id: 2 } }],
  ["library", "دانستنی‌های بناها", "علی رضایی", { screen: "BookDetailScreen", values: { id: 2 } }],
  [
    "competitions",
    "مسابقه بزرگ نیمه شعبان",
    // It begins in Iran at 10:00.
    expect.stringMatching(/^\d+ \S+ - 10:30$/),
    { screen: "CompetitionsPage" },
  ],
  [
    "abstinences",
    "ترک دروغ",
    "عمومی",
    { screen: "JoinPublicProgrammeScreen", values: expect.objectContaining({ id: 2 }) },
  ],
])("finds %s", async (section, title, subtitle, target) => {
  vi.stubEnv("TZ", "Asia/Dubai");
  await startTestSession();
  const { groups } = await search(section, { query: title });
  expect(groups[0]!.hits).toEqual([expect.objectContaining({ title, subtitle, target })]);
});

it("leaves out competitions that are over", async () => {
  await startTestSession();
  expect((await search("competitions", { query: "سوره‌های کوتاه" })).groups[0]!.hits).toEqual([]);
});

it("sends only what the user has narrowed, escaped", async () => {
  const { requests } = await startTestSession();
  const filter = narrow(await loadSectionFilter("contents"), "potal_id", [21, 23]);
  await search("contents", { query: "a&potal_id=5", filter, page: 2, count: 30 });
  expect(parametersOf(requests.at(-1)!)).toEqual({
    queryString: "a&potal_id=5",
    count: "30",
    page: "2",
    potal_id: "21,23",
    portal_id: "21,23",
  });
});

it("takes apps of several sections once, and only from the chosen ones, also without a network", async () => {
  const { requests } = await startTestSession();
  const filter = await loadSectionFilter("apps");
  const titles = async (request: Partial<SearchRequest>) =>
    (await search("apps", { query: "تاریخ", ...request })).apps!.map(({ title }) => title);
  const found = await titles({ filter });
  expect(found.length).toBeGreaterThan(0);
  expect(new Set(found).size).toBe(found.length);

  requests.length = 0;
  expect(await titles({ filter: narrow(filter, "section_id", [1]) })).toEqual([]);
  expect(requests).toEqual([]);
});

it.each([
  ["doubts", { data: {} }, 0],
  ["library", { data: { books: {} } }, undefined],
] as const)("reads an answer of %s without a list", async (section, answer, count) => {
  await startTestSession({}, () => Response.json(answer));
  const found = search(section).then(({ groups }) => groups[0]!.hits.length);
  expect(await found.catch(() => undefined)).toBe(count);
});

it("asks all prayer books for titles, and those with a filter for what they have", async () => {
  const { requests } = await startTestSession();
  const { groups } = await search("prayers");
  // The complete Sahifa has such titles too, and the service counts it as a part of Nahj al-Balagha.
  expect(groups.map(({ title }) => title)).toEqual([
    "مفاتیح‌الجنان",
    "ادعیه مشهور",
    "اعمال و اذکار",
    "صحیفه سجادیه",
    "ادعیه مهدوی",
  ]);
  expect(groups[0]!.hits[0]).toMatchObject({ passages: [{ number: 0 }], target: { values: { id: 201 } } });
  expect(requests.map((request) => parametersOf(request).searchOn)).toEqual(Array(8).fill("0"));

  requests.length = 0;
  let filter = narrow(await loadSectionFilter("prayers"), "prayer_section", ["mafatih", "nahjolbalagheh"]);
  filter = narrow(narrow(filter, "prayer_category_mafatih", [19]), "prayer_category_nahjolbalagheh", [0, 2]);
  await search("prayers", { query: "زیارت", filter });
  expect(requests.map(parametersOf)).toEqual([
    { queryString: "زیارت", mafatihCategory_id: "19", searchOn: "0,1,2", count: "11" },
    { queryString: "زیارت", type: "0", searchOn: "0,1,2,3", count: "11" },
    { queryString: "زیارت", type: "2", searchOn: "0,1,2,3", count: "11" },
  ]);

  requests.length = 0;
  await search("prayers", { filter: narrow(filter, "search_in", [3]) });
  expect(new Set(requests.map((request) => new URL(request.url).pathname))).toEqual(
    new Set(["/v1/search/search/nahjol/"]),
  );
});

it("tries a section again that fails or does not answer", async () => {
  let asked = 0;
  const patience = vi.spyOn(AbortSignal, "timeout");
  patience.mockImplementation((time) => {
    const ending = new AbortController();
    setTimeout(() => ending.abort(), time / 500);
    return ending.signal;
  });
  await startTestSession({}, () => {
    asked += 1;
    if (asked === 1) return new Promise<Response>(() => {});
    return asked < 4 ? Response.json({}, { status: 500 }) : undefined;
  });
  expect((await search("ideas", { query: "ندبه" })).groups[0]!.hits).toHaveLength(1);

  asked = -100;
  await expect(search("ideas")).rejects.toThrow();
  expect(asked).toBe(-96);
  patience.mockRestore();
});
