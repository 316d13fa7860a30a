import { beforeEach, expect, it, vi } from "vitest";

beforeEach(() => vi.resetModules());

it.each([
  { answer: "yes", allowed: "granted", outcome: { latitude: 36.3, longitude: 59.6 } },
  { answer: "yes, but the phone finds no place", error: { code: 3 }, allowed: "granted" },
  { answer: "no", error: { code: 1 }, allowed: "prompt" },
])('takes "$answer" as that where it is meant for this time only', async ({ error, allowed, outcome }) => {
  const getCurrentPosition = vi.fn((found: (position: object) => void, fail: (error: object) => void) =>
    error ? fail(error) : found({ coords: outcome }),
  );
  const permission = Object.assign(new EventTarget(), { state: "prompt" });
  vi.stubGlobal("navigator", {
    geolocation: { getCurrentPosition },
    permissions: { query: async () => permission },
  });
  const position = await import("./position");
  expect(await position.readPositionPermission()).toBe("prompt");
  expect(await position.requestPositionPermission()).toBe(allowed);
  expect(await position.readPositionPermission()).toBe(allowed);
  expect(await position.readPosition().catch((error) => error)).toEqual(outcome ?? error);
  expect(getCurrentPosition).toHaveBeenCalledOnce();
});
