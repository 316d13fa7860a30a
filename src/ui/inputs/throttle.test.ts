import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Throttle } from "./throttle";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test.each([
  ["run", [0, 900]],
  ["debounce", [1700]],
] as const)("%s of calls at 0, 300 and 900 ms runs at %j", (way, expected) => {
  const throttle = new Throttle(800);
  const start = Date.now();
  const ranAt: number[] = [];
  for (const pause of [0, 300, 600]) {
    vi.advanceTimersByTime(pause);
    throttle[way](() => ranAt.push(Date.now() - start));
  }
  vi.advanceTimersByTime(5000);
  expect(ranAt).toEqual(expected);
});
