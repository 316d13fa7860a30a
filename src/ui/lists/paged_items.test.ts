import { expect, test, vi } from "vitest";
import { type Page, PagedItems } from "./paged_items";

/** A source whose answers the test gives by hand. */
function makeSource() {
  const asked: Array<{ key: number; answer: (page: Page<string, number>) => void; fail: () => void }> = [];
  const holder = new PagedItems<string>(
    (key) =>
      new Promise((answer, reject) => {
        asked.push({ key, answer, fail: () => reject(new Error("offline")) });
      }),
    1,
    (item) => item,
  );
  return { holder, asked };
}

const settled = () => vi.waitFor(() => undefined);

test("pages are appended with the key that the last one gave, until there is none", async () => {
  const { holder, asked } = makeSource();
  void holder.load();
  asked[0]?.answer({ items: ["a", "b"], next: 7 });
  await settled();
  void holder.loadNext();
  void holder.loadNext();
  expect(asked.map(({ key }) => key)).toEqual([1, 7]);
  asked[1]?.answer({ items: ["c"] });
  await settled();
  await holder.loadNext();
  expect(asked).toHaveLength(2);
  expect(holder.state).toMatchObject({ items: ["a", "b", "c"], status: "success", hasNext: false });
});

test("an empty page ends the list even when it names a next one", async () => {
  const { holder, asked } = makeSource();
  void holder.load();
  asked[0]?.answer({ items: [], next: 2 });
  await settled();
  await holder.loadNext();
  expect(asked).toHaveLength(1);
});

test("an item that comes again with a later page stands once, and a page without a new one ends the list", async () => {
  const { holder, asked } = makeSource();
  void holder.load();
  asked[0]?.answer({ items: ["a", "b"], next: 2 });
  await settled();
  void holder.loadNext();
  asked[1]?.answer({ items: ["b", "c"], next: 3 });
  await settled();
  expect(holder.state).toMatchObject({ items: ["a", "b", "c"], hasNext: true });
  void holder.loadNext();
  asked[2]?.answer({ items: ["a", "b"], next: 4 });
  await settled();
  expect(holder.state).toMatchObject({ items: ["a", "b", "c"], hasNext: false });
});

test("a failed page keeps what is there and is asked for again with its own key", async () => {
  const { holder, asked } = makeSource();
  void holder.load();
  asked[0]?.answer({ items: ["a"], next: 2 });
  await settled();
  void holder.loadNext();
  asked[1]?.fail();
  await settled();
  expect(holder.state).toMatchObject({ items: ["a"], status: "error" });
  void holder.retry();
  asked[2]?.answer({ items: ["b"] });
  await settled();
  expect(asked.map(({ key }) => key)).toEqual([1, 2, 2]);
  expect(holder.state.items).toEqual(["a", "b"]);
});

test("the answer to an earlier filter never reaches the list of the new one", async () => {
  const { holder, asked } = makeSource();
  void holder.load();
  void holder.load();
  asked[1]?.answer({ items: ["new"] });
  await settled();
  asked[0]?.answer({ items: ["old"], next: 2 });
  await settled();
  expect(holder.state).toMatchObject({ items: ["new"], hasNext: false });
});

test("a refresh shows the old items until the new first page replaces them", async () => {
  const { holder, asked } = makeSource();
  void holder.load();
  asked[0]?.answer({ items: ["a"], next: 2 });
  await settled();
  void holder.refresh();
  expect(holder.state).toMatchObject({ items: ["a"], status: "loading" });
  asked[1]?.answer({ items: ["z", "a"], next: 3 });
  await settled();
  expect(holder.state.items).toEqual(["z", "a"]);
  void holder.loadNext();
  expect(asked[2]?.key).toBe(3);
});

test("whoever signs in gets the list anew, unless he has gone on to further pages", async () => {
  const { holder, asked } = makeSource();
  void holder.load();
  asked[0]?.fail();
  await settled();
  void holder.renew();
  asked[1]?.answer({ items: ["a"], next: 2 });
  await settled();
  void holder.renew();
  asked[2]?.answer({ items: ["A"], next: 2 });
  await settled();
  void holder.loadNext();
  asked[3]?.answer({ items: ["b"], next: 3 });
  await settled();
  void holder.renew();
  expect(asked.map(({ key }) => key)).toEqual([1, 1, 1, 2]);
  expect(holder.state.items).toEqual(["A", "b"]);
});
