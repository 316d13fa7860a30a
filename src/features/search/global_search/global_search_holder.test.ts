import { expect, it, vi } from "vitest";
import { startTestSession } from "../../../../service/start_test_session";
import { loadSectionFilter } from "../filter/load_section_filter";
import { changeGroup } from "../records/search_filter";
import { allSections, type SearchSection } from "../records/search_section";
import { GlobalSearchHolder } from "./global_search_holder";

const statusOf = (holder: GlobalSearchHolder, section: SearchSection) => holder.state.results[section].status;

const titlesIn = (holder: GlobalSearchHolder, section: SearchSection) => {
  const result = holder.state.results[section];
  return result.status === "success"
    ? result.data.groups.flatMap(({ hits }) => hits.map(({ title }) => title))
    : [];
};

const settle = (holder: GlobalSearchHolder) =>
  vi.waitFor(() => {
    const { results } = holder.state;
    expect(Object.values(results).some(({ status }) => status === "loading")).toBe(false);
  });

it("shows what each section has found, fails alone, and tries only that one again", async () => {
  let isBroken = true;
  const { requests } = await startTestSession({}, ({ url }) =>
    isBroken && url.includes("getIdeas") ? Response.json({}, { status: 500 }) : undefined,
  );
  const holder = new GlobalSearchHolder();
  holder.search(" د ");
  expect(holder.state.query).toBe("");

  holder.search(" دعای ندبه");
  await settle(holder);
  expect(titlesIn(holder, "dictionary")).toEqual(["دعای ندبه"]);
  // Without a database, the Quran fails as well.
  expect(allSections.filter((section) => statusOf(holder, section) === "error")).toEqual(["quran", "ideas"]);

  isBroken = false;
  requests.length = 0;
  holder.retry();
  await settle(holder);
  expect(titlesIn(holder, "ideas")).toEqual(["قرار هفتگی دعای ندبه خانوادگی"]);
  expect(requests).toHaveLength(1);
});

it("drops answers to an earlier query, also after the search was cleared", async () => {
  let answerFirst: (() => void) | undefined;
  await startTestSession({}, ({ url }) => {
    if (!url.includes("getDics") || answerFirst) return undefined;
    return new Promise((resolve) => {
      answerFirst = () => resolve(Response.json({ data: { dictionary: [{ id: 1, name: "قدیمی" }] } }));
    });
  });
  const holder = new GlobalSearchHolder();
  holder.search("غیبت");
  await vi.waitFor(() => expect(answerFirst).toBeDefined());
  holder.search("ظهور");
  await settle(holder);
  answerFirst!();
  await new Promise((resolve) => setTimeout(resolve));
  expect(titlesIn(holder, "dictionary")).toEqual(["ظهور"]);

  holder.search("غیبت");
  holder.clear();
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(allSections.every((section) => statusOf(holder, section) === "initial")).toBe(true);
});

it("searches again only where a changed filter makes a difference", async () => {
  const { requests } = await startTestSession();
  const holder = new GlobalSearchHolder();
  const [library, ideas] = await Promise.all([loadSectionFilter("library"), loadSectionFilter("ideas")]);
  holder.setFilters([library]);
  holder.search("دانستنی");
  await settle(holder);
  expect(titlesIn(holder, "library")).toHaveLength(4);
  expect(statusOf(holder, "dictionary")).toBe("initial");

  requests.length = 0;
  holder.setFilters([library, ideas]);
  await settle(holder);
  expect(requests.map(({ url }) => new URL(url).pathname)).toEqual(["/v1/idea/ideaApi/getIdeas/"]);

  const group = { ...library.groups.find(({ key }) => key === "author_id")!, chosen: [1] };
  holder.setFilters([changeGroup(library, group), ideas]);
  await settle(holder);
  expect(titlesIn(holder, "library").length).toBe(1);

  holder.setFilters([]);
  await settle(holder);
  expect(titlesIn(holder, "library")).toHaveLength(4);
  expect(statusOf(holder, "dictionary")).toBe("success");
});
