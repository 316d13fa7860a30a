import { afterEach, expect, it, vi } from "vitest";
import type { City } from "./city";
import { hasLeftCity } from "./city_clock";

afterEach(() => {
  vi.unstubAllEnvs();
  vi.useRealTimers();
});

const cityOf = (timezone: number) => ({ timezone }) as City;
const [yazd, najaf, medina, hamburg] = [cityOf(3.5), cityOf(3), cityOf(3), cityOf(1)] as const;

it.each([
  ["comes to Iraq with the times of Yazd", yazd, "Asia/Tehran", "Asia/Baghdad", true],
  ["gets Iraq's clock after Najaf was chosen there", najaf, "Asia/Tehran", "Asia/Baghdad", false],
  ["comes home to the times of Yazd", yazd, "Asia/Baghdad", "Asia/Tehran", false],
  ["comes to Iraq from Medina, where the clocks are the same", medina, "Asia/Riyadh", "Asia/Baghdad", true],
  [
    "comes to London, whose summer time is the winter's in Hamburg",
    hamburg,
    "Europe/Berlin",
    "Europe/London",
    true,
  ],
  ["comes from Hamburg to Tunis, which has no summer time", hamburg, "Europe/Berlin", "Africa/Tunis", true],
  ["stays in Iran with the times of Najaf", najaf, "Asia/Tehran", "Asia/Tehran", false],
  ["is abroad with the times of Yazd, and was never asked", yazd, undefined, "Europe/Berlin", true],
  ["is in Iraq with the times of Najaf, and was never asked", najaf, undefined, "Asia/Baghdad", false],
])("a phone that %s", (_case, city, before, zone, hasLeft) => {
  vi.stubEnv("TZ", zone);
  vi.useFakeTimers({ now: new Date(2027, 6, 15) });
  expect(hasLeftCity(city, zone, before)).toBe(hasLeft);
});
