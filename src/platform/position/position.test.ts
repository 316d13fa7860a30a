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

it.each([
  { user: "says yes", outcome: { latitude: 36.3, longitude: 59.6 }, allowed: "granted" },
  { user: "is never asked", outcome: new Error("Nobody has answered"), allowed: "prompt" },
])("comes to an end where the browser tells nothing of permissions and the user $user", async (example) => {
  vi.useFakeTimers();
  const getCurrentPosition = (found: (position: object) => void) =>
    example.allowed === "granted" && found({ coords: example.outcome });
  vi.stubGlobal("navigator", { geolocation: { getCurrentPosition } });
  const position = await import("./position");
  const allowed = position.requestPositionPermission();
  await vi.runAllTimersAsync();
  expect(await allowed).toBe(example.allowed);
  expect(await position.readPosition().catch((error) => error)).toEqual(example.outcome);
  vi.useRealTimers();
});
