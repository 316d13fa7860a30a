import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { SearchReporter } from "./search_reporter";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function makeField(delay?: number) {
  const reported: string[] = [];
  const reporter = new SearchReporter(delay);
  reporter.follow((text) => reported.push(text));
  return {
    reported,
    type: (text: string) => reporter.typed(text),
    clear: () => reporter.cleared(),
  };
}

test("a burst of typing is reported once, 800 ms after its last letter", () => {
  const { reported, type } = makeField(800);
  for (const text of ["م", "مه", " مهد (عج). "]) {
    type(text);
    vi.advanceTimersByTime(300);
  }
  vi.advanceTimersByTime(499);
  expect(reported).toEqual([]);
  vi.advanceTimersByTime(1);
  expect(reported).toEqual(["مهد (عج)"]);
});

test("clearing drops the search that was about to start", () => {
  const { reported, type, clear } = makeField(800);
  type("دعا");
  vi.advanceTimersByTime(799);
  clear();
  vi.advanceTimersByTime(5000);
  expect(reported).toEqual([]);
});

test("the same word typed again after clearing is searched again, whole", () => {
  const { reported, type, clear } = makeField(800);
  type("دعا");
  vi.advanceTimersByTime(800);
  clear();
  type("دع");
  type("دعا");
  vi.advanceTimersByTime(800);
  expect(reported).toEqual(["دعا", "دعا"]);
});

test("going back to the word that was searched last starts no search", () => {
  const { reported, type } = makeField(800);
  type("دعا");
  vi.advanceTimersByTime(800);
  type("دعای");
  type("دعا");
  vi.advanceTimersByTime(800);
  expect(reported).toEqual(["دعا"]);
});

test("without a delay each change is reported at once, the emptied field too", () => {
  const { reported, type } = makeField();
  type("د");
  type("");
  expect(reported).toEqual(["د", ""]);
});
