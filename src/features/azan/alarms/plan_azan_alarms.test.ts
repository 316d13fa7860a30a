import { beforeEach, expect, it, vi } from "vitest";
import { startTestSession } from "../../../../service/start_test_session";
import type { City } from "../../places";
import { readAzanSettings } from "../settings/azan_settings";
import { prayerTimesIn } from "../times/prayer_times";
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

it("goes on where a day has no fajr, and follows the summer time of the phone's own zone", () => {
  vi.stubEnv("TZ", "Europe/London");
  const settings = { ...readAzanSettings(), night: true };
  const summer = planAzanAlarms(london, settings, "tehran", new Date(2026, 5, 20));
  expect(summer.some(({ time }) => time === "morning")).toBe(false);
  // The isha of the evening before is still to come.
  expect(summer.slice(0, 3).map(({ at, time }) => [clock(at), time])).toEqual([
    ["06-20 00:04", "night"],
    ["06-20 13:02", "noon"],
    ["06-20 21:54", "evening"],
  ]);

  // The night in which the clocks go forward.
  const spring = planAzanAlarms(london, settings, "tehran", new Date(2026, 2, 28, 23, 30));
  expect(spring.slice(0, 2).map(({ at, time }) => [clock(at), time])).toEqual([
    ["03-29 04:48", "morning"],
    ["03-29 13:05", "noon"],
  ]);
});

it.each<[City, string, string]>([
  [tehran, "2027-07-15T12:10+03:30", "12:10"],
  [city("کوفه", 32.0511, 44.4402, 3), "2027-07-15T12:08+03:00", "12:08"],
  // The day before summer time begins.
  [city("هامبورگ", 53.5507, 9.993, 1), "2027-03-27T12:25+01:00", "12:25"],
])("$0.name: an azan rings by the sun, whatever country's clock the phone has", (place, noon, shown) => {
  const moment = Date.parse(noon);
  const look = (zone: string) => {
    vi.stubEnv("TZ", zone);
    return planAzanAlarms(place, readAzanSettings(), "tehran", new Date(moment)).slice(0, 80);
  };
  const seen = look("Asia/Tehran");
  expect(seen[0]!.at).toBe(moment);
  expect(prayerTimesIn(place, new Date(moment)).dhuhr.clock).toBe(shown);
  for (const zone of ["Asia/Baghdad", "Europe/Berlin", "America/Los_Angeles", "Asia/Tokyo"]) {
    expect(look(zone)).toEqual(seen);
  }
});
