import { expect, test } from "vitest";
import { Selection } from "./selection";

test("a selection goes on while something is picked, and may begin with nothing", () => {
  const selection = new Selection<number>();
  selection.toggle(4);
  selection.toggle(7);
  selection.toggle(4);
  expect(selection.state).toEqual([7]);
  selection.toggle(7);
  expect(selection.state).toBeUndefined();
  selection.select();
  expect(selection.state).toEqual([]);
});
