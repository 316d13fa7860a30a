import { beforeEach, expect, it, vi } from "vitest";

const page = new EventTarget();
vi.stubGlobal("addEventListener", page.addEventListener.bind(page));
vi.stubGlobal("removeEventListener", page.removeEventListener.bind(page));

const hear = async (...names: string[]) => {
  for (const name of names) page.dispatchEvent(new Event(name));
  await Promise.resolve();
};

let onSleep: typeof import("./window_sleep").onSleep;

beforeEach(async () => {
  vi.resetModules();
  ({ onSleep } = await import("./window_sleep"));
});

it("tells each listener once before the window stands still, also one that comes after the first sign of that", async () => {
  const told: string[] = [];
  const stop = onSleep(() => told.push("gone"));
  onSleep(async (awake) => {
    told.push("early");
    await awake;
    told.push("back");
  });
  stop();
  await hear("pagehide");
  const stopLate = onSleep(() => {
    stopLate();
    told.push("late");
  });
  await Promise.resolve();
  expect(told).toEqual(["early", "late"]);
  await hear("freeze");
  await hear("resume", "pageshow");
  onSleep(() => told.push("next"));
  await Promise.resolve();
  expect(told).toEqual(["early", "late", "back"]);
  await hear("freeze");
  expect(told).toEqual(["early", "late", "back", "early", "next"]);
});
