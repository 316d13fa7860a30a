/*
 * Checks the countdown on fake timers, with the real ones put back after each test. The helper
 * subscribes before the start, so the first published value is the remaining time as it was read,
 * and the tests compare the whole row of values.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { DurationTicker } from "./duration_ticker";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function ticker(remaining: number) {
  const made = new DurationTicker(async () => remaining);
  const published: number[] = [];
  made.subscribe((milliseconds) => published.push(milliseconds));
  const onFinished = vi.fn();
  made.onFinished = onFinished;
  return { made, published, onFinished };
}

it.each([
  [3700, [3700, 2000, 1000, 0]],
  [400, [400, 0]],
])("counts %d ms down to 0, and finishes a second later", async (remaining, expected) => {
  const { made, published, onFinished } = ticker(remaining);
  await made.start();
  // The row holds one value from the start and one from each tick, so this many ticks just reach
  // 0. The finish takes one tick more.
  vi.advanceTimersByTime(1000 * (expected.length - 1));
  expect(onFinished).not.toHaveBeenCalled();
  vi.advanceTimersByTime(60_000);
  expect(published).toEqual(expected);
  expect(onFinished).toHaveBeenCalledOnce();
  expect(vi.getTimerCount()).toBe(0);
});

it.each([0, -5000])("finishes at once when %d ms are left", async (remaining) => {
  const { made, published, onFinished } = ticker(remaining);
  await made.start();
  expect([published, onFinished.mock.calls.length, vi.getTimerCount()]).toEqual([[0], 1, 0]);
});

it("catches up after a rest of the timer", async () => {
  const { made, published } = ticker(60_000);
  await made.start();
  // Moves the clock without firing the timer. The next tick finds 29 seconds to the end, fewer
  // than the 59 of plain counting, and takes the smaller number.
  vi.setSystemTime(Date.now() + 30_000);
  vi.advanceTimersByTime(1000);
  expect(published).toEqual([60_000, 29_000]);
});

it("doesn't start when it is reset while it still reads the remaining time", async () => {
  const { made, published, onFinished } = ticker(5000);
  const start = made.start();
  // The start still awaits its reading here. The reset publishes the 0 and changes the run number,
  // so the start then returns without a timer.
  made.reset();
  await start;
  expect([published, onFinished.mock.calls.length, vi.getTimerCount()]).toEqual([[0], 0, 0]);
});

it("runs one timer when it is started twice", async () => {
  const { made, published } = ticker(5000);
  await Promise.all([made.start(), made.start()]);
  vi.advanceTimersByTime(1000);
  expect(published).toEqual([5000, 4000]);
});
