import { expect, it, vi } from "vitest";
import { startTestSession } from "../../../../service/start_test_session";
import { createContentFeed } from "./content_feed";

/** A service with so many contents, 30 on a page; the numbers 901 and 1 have been put forward. */
const serve = (count: number, firstPage = 1) =>
  startTestSession({}, ({ url }) => {
    const { pathname, searchParams } = new URL(url);
    if (pathname.endsWith("/getCountContents/")) return Response.json({ data: { count } });
    const start = (Number(searchParams.get("page") ?? firstPage) - firstPage) * 30;
    if (start < 0) return new Response(null, { status: 404 });
    const ids = Array.from({ length: count }, (_, place) => place + 1).slice(start, start + 30);
    const isChosen = searchParams.get("isChosenGeneral") === "true";
    return Response.json({
      data: { contents: (isChosen ? [901, 1] : ids).map((id) => ({ id, title: `${id}` })) },
    });
  });

it.each([
  [0, 1],
  [1, 1],
  [30, 1],
  [31, 0],
  [31, 1],
  [420, 0],
  [421, 0],
  [1000, 1],
])("shows each of %i contents once, the chosen ones first, with pages from %i", async (count, firstPage) => {
  await serve(count, firstPage);
  const feed = createContentFeed();
  await feed.load();
  expect(feed.state.items.slice(0, 2).map(({ id }) => id)).toEqual([901, 1]);
  while (feed.state.hasNext) await feed.loadNext();

  const shown = feed.state.items.map(({ id }) => id).sort((one, other) => one - other);
  const all = Array.from({ length: count }, (_, place) => place + 1);
  expect(shown).toEqual([...new Set([...all, 901, 1])].sort((one, other) => one - other));
});

it("begins with the chosen ones, but not when it is pulled down for others", async () => {
  const { requests } = await serve(60);
  const feed = createContentFeed();
  await feed.load();
  requests.length = 0;
  await feed.refresh();
  expect(feed.state.items).toHaveLength(30);
  expect(requests.some(({ url }) => url.includes("isChosenGeneral=true"))).toBe(false);
});

it.each([
  ["", () => undefined],
  [
    ", also when they can't be counted",
    ({ url }: Request) =>
      url.includes("getContentNumbers") ? new Response(null, { status: 500 }) : undefined,
  ],
])("shows the contents of a section alone, each once%s", async (_, answer) => {
  await startTestSession({}, answer);
  const feed = createContentFeed({ portalId: 18 });
  await feed.load();
  while (feed.state.hasNext) await feed.loadNext();
  const titles = feed.state.items.map(({ title }) => title);
  expect([titles.length, new Set(titles).size]).toEqual([114, 114]);
  expect(titles.filter((title) => !title.startsWith("سورهٔ"))).toEqual([]);
});

it("begins a section of few pages at any of them", async () => {
  const { requests } = await startTestSession();
  vi.spyOn(Math, "random").mockReturnValue(0.6);
  await createContentFeed({ portalId: 18 }).load();
  expect(new URL(requests.at(-1)!.url).searchParams.get("page")).toBe("3");
});
