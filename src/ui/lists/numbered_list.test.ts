import { expect, it } from "vitest";
import { createNumberedList } from "./numbered_list";

it.each([
  [0, 0],
  [7, 1],
  [30, 0],
  [31, 0],
  [30, 1],
  [75, 0],
  [75, 1],
])(
  "shows all of %i items, each once, when the service counts its pages from %i",
  async (count, firstPage) => {
    const all = Array.from({ length: count }, (_, place) => place);
    const list = createNumberedList(
      async (page) => {
        const start = ((page || firstPage) - firstPage) * 30;
        return all.slice(start, start + 30);
      },
      30,
      (item) => item,
    );
    await list.load();
    while (list.state.hasNext) await list.loadNext();
    expect(list.state.items).toEqual(all);
  },
);
