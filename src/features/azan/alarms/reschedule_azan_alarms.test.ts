import { beforeEach, expect, it, vi } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startTestSession } from "../../../../service/start_test_session";
import { openApplicationDatabase } from "../../../core/database/open_databases";
import { clearLocalSession } from "../../../core/session/clear_local_session";
import { saveAzanSettings, setAzanEnabled } from "../settings/azan_settings";
import type { AzanAlarm } from "./azan_alarm";
import { loadPlayedAzanReports, reportAzanPlayed } from "./azan_reports";
import { rescheduleAzanAlarms } from "./reschedule_azan_alarms";

const noonOnly = { noon: true, morning: false, afterNoon: false, evening: false, night: false };

let settings: Map<string, unknown>;

beforeEach(async () => {
  vi.stubEnv("TZ", "Asia/Tehran");
  vi.useFakeTimers({ now: new Date(2026, 2, 21, 12), toFake: ["Date"] });
  ({ settings } = await startTestSession());
  await openTestDatabases();
  // An open window rings without it.
  vi.stubGlobal("Notification", { permission: "denied" });
  await setAzanEnabled(true);
  await saveAzanSettings({ ...noonOnly, reminderTime: 1, volume: 80 });
  await rescheduleAzanAlarms();
  return () => {
    vi.useRealTimers();
    vi.unstubAllEnvs();
  };
});

const countReports = async () => {
  const database = await openApplicationDatabase();
  return (await database.query<{ rows: number }>("SELECT count(*) AS rows FROM azan_reports"))[0]!.rows;
};
const planned = (...time: [number, number]) => {
  const plan: AzanAlarm[] = JSON.parse(settings.get("AZAN_ALARMS") as string);
  return plan.find(({ at }) => at === new Date(2026, 2, 21, ...time).getTime());
};

it("plans each azan with its reminder and a report of what became of it", async () => {
  expect([planned(12, 6)?.minutesBefore, planned(12, 11)?.minutesBefore]).toEqual([5, 0]);
  expect(await countReports()).toBe(60);
  await reportAzanPlayed(planned(12, 11)!.at);
  vi.setSystemTime(new Date(2026, 2, 21, 12, 30));
  await saveAzanSettings({ ...noonOnly, reminderTime: 0, volume: 80 });
  await rescheduleAzanAlarms();
  expect(await countReports()).toBe(2 + 29);
  expect(await loadPlayedAzanReports()).toMatchObject([
    { title: "اذان ظهر به افق تهران", isPlayed: true, cityTimezone: 3.5 },
    { title: "5 دقیقه تا اذان ظهر", isPlayed: false, azanMethod: "tehran" },
  ]);
});

it.each<[string, () => unknown]>([
  ["the azan is switched off", () => setAzanEnabled(false)],
  ["the user signs out", clearLocalSession],
])("plans nothing once %s", async (_, change) => {
  await change();
  await Promise.all([rescheduleAzanAlarms(), rescheduleAzanAlarms()]);
  expect([planned(12, 11), await countReports()]).toEqual([undefined, 0]);
});
