import { beforeEach, expect, it, vi } from "vitest";
import { startTestSession } from "../../../../service/start_test_session";
import type { City } from "../../places";
import { readAzanSettings } from "../settings/azan_settings";
import { azanAlarmTitle } from "./azan_alarm";
import { planAzanAlarms } from "./plan_azan_alarms";

const city = (name: string, latitude: number, longitude: number, timezone: number) =>
  ({ name, latitude, longitude, timezone }) as City;
const tehran = city("تهران", 35.6892, 51.389, 3.5);
const london = city("لندن", 51.5, -0.13, 0);

const clock = (at: number) => new Date(at).toLocaleString("sv").slice(5, 16);

beforeEach(async () => {
  await startTestSession();
  return () => vi.unstubAllEnvs();
});

it("plans the chosen azans of 30 days with their reminders, from now on", () => {
  vi.stubEnv("TZ", "Asia/Tehran");
  const settings = { ...readAzanSettings(), reminderTime: 2 };
  const alarms = planAzanAlarms(tehran, settings, "tehran", new Date(2024, 2, 20, 12, 5));
  expect(alarms.slice(0, 4).map((alarm) => [clock(alarm.at), azanAlarmTitle(alarm)])).toEqual([
    ["03-20 12:11", "اذان ظهر به افق تهران"],
    ["03-20 18:24", "10 دقیقه تا اذان مغرب"],
    ["03-20 18:34", "اذان مغرب به افق تهران"],
    ["03-21 04:32", "10 دقیقه تا اذان صبح"],
  ]);
  expect(alarms).toHaveLength(30 * 6 - 3);
});

it("rings at the dawn of a night that never gets dark, and follows the summer time of the phone's own zone", () => {
  vi.stubEnv("TZ", "Europe/London");
  const settings = { ...readAzanSettings(), night: true };
  const summer = planAzanAlarms(london, settings, "tehran", new Date(2026, 5, 20));
  // The isha of the evening before is still to come.
  expect(summer.slice(0, 3).map(({ at, time }) => [clock(at), time])).toEqual([
    ["06-20 00:04", "night"],
    ["06-20 01:02", "morning"],
    ["06-20 13:02", "noon"],
  ]);
  const stockholm = city("استکهلم", 59.33, 18.07, 1);
  const moments = planAzanAlarms(stockholm, settings, "tehran", new Date(2026, 5, 20)).map(({ at }) => at);
  const gaps = moments.slice(1).map((at, place) => at - moments[place]!);
  // Isha and the next dawn, which ring as one.
  expect(Math.min(...gaps)).toBeGreaterThan(60_000);

  // The night in which the clocks go forward.
  const spring = planAzanAlarms(london, settings, "tehran", new Date(2026, 2, 28, 23, 30));
  expect(spring.slice(0, 2).map(({ at, time }) => [clock(at), time])).toEqual([
    ["03-29 04:48", "morning"],
    ["03-29 13:05", "noon"],
  ]);
  const abroad = planAzanAlarms(tehran, settings, "tehran", new Date(2026, 5, 20, 6));
  expect(clock(abroad[0]!.at)).toBe("06-20 12:06");
});
