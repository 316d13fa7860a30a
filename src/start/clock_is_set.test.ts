import { afterEach, expect, test, vi } from "vitest";
import { clockIsSet } from "./clock_is_set";

afterEach(() => vi.useRealTimers());

test("what rings begins within a minute after the clock of an emptied phone has been set", async () => {
  vi.useFakeTimers({ now: new Date(1970, 0, 1) });
  const begin = vi.fn();
  void clockIsSet().then(begin);
  await vi.advanceTimersByTimeAsync(3_600_000);
  expect(begin).not.toHaveBeenCalled();
  vi.setSystemTime(new Date(2027, 0, 1));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(begin).toHaveBeenCalledOnce();
});
