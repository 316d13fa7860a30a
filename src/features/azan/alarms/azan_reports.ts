import { insertRows } from "../../../core/database/insert_rows";
import { openApplicationDatabase } from "../../../core/database/open_databases";
import type { Row } from "../../../platform/database/database";
import { notificationPermission } from "../../../platform/notifications/notification_permission";
import { type City, phoneTimeZone } from "../../places";
import { type CalculationMethodType, defaultRules } from "../times/calculation_method";
import { type AzanAlarm, type AzanAlarmType, azanAlarmTitle, azanAlarmType } from "./azan_alarm";

/** What became of an alarm, and under which conditions it was planned. */
export interface AzanReport {
  readonly id: number;
  readonly title: string;
  readonly isPlayed: boolean;
  readonly playAt: Date;
  readonly city: string;
  readonly cityTimezone: number;
  readonly cityLatitude: number;
  readonly cityLongitude: number;
  readonly deviceTimezone: number;
  readonly azanMethod: string;
  readonly azanAsrMethod: string;
  readonly azanMidnightMethod: string;
  readonly azanHighLatitudesMethod: string;
}

const storedTypes: Record<AzanAlarmType, string> = {
  reminder: "pre",
  morningAzan: "morning",
  middayAzan: "midday",
  nightAzan: "night",
};

/** Puts the reports of newly planned alarms in place of all that are still to come. */
export async function replaceFutureAzanReports(
  alarms: readonly AzanAlarm[],
  city: City | undefined,
  method: CalculationMethodType,
): Promise<void> {
  const now = new Date();
  const shared = {
    isPlayed: 0,
    setAlarmAt: now.getTime(),
    notificationPermission: Number(notificationPermission.isGranted),
    city: city?.name ?? null,
    cityTimezone: city?.timezone ?? null,
    cityLatitude: city?.latitude ?? null,
    cityLongitude: city?.longitude ?? null,
    azanMethod: method,
    azanAsrMethod: defaultRules.asr,
    azanHighLatitudesMethod: defaultRules.highLatitudes,
    azanMidnightMethod: defaultRules.midnight,
    deviceInfo: JSON.stringify(describeDevice()),
    deviceTimezone: phoneTimeZone(now),
  };
  const columns = ["title", "alarmType", "playAt", ...Object.keys(shared)];
  // What has rung meanwhile keeps its report.
  const rows = alarms
    .filter(({ at }) => at > now.getTime())
    .map((alarm) => [
      azanAlarmTitle(alarm),
      storedTypes[azanAlarmType(alarm)],
      alarm.at,
      ...Object.values(shared),
    ]);
  const database = await openApplicationDatabase();
  await database.transaction([
    { sql: "DELETE FROM azan_reports WHERE playAt > ?", values: [now.getTime()] },
    ...insertRows("azan_reports", columns, rows),
  ]);
}

export async function reportAzanPlayed(at: number): Promise<void> {
  const database = await openApplicationDatabase();
  await database.execute("UPDATE azan_reports SET isPlayed = 1 WHERE playAt = ?", [at]);
}

const kept = 30 * 24 * 3_600_000;

export async function deleteOldAzanReports(): Promise<void> {
  const database = await openApplicationDatabase();
  await database.execute("DELETE FROM azan_reports WHERE playAt <= ?", [Date.now() - kept]);
}

/** The reports of all alarms whose moment has come, the newest first. */
export async function loadPlayedAzanReports(): Promise<AzanReport[]> {
  const database = await openApplicationDatabase();
  const sql = "SELECT * FROM azan_reports WHERE playAt <= ? ORDER BY playAt DESC";
  return (await database.query(sql, [Date.now()])).map(azanReportFromRow);
}

const azanReportFromRow = (row: Row): AzanReport => ({
  ...(row as unknown as AzanReport),
  isPlayed: row.isPlayed === 1,
  playAt: new Date(row.playAt as number),
});

/** The names of the browser and of the system, which is enough to tell why an azan didn't come. */
function describeDevice(): { browser?: string; system?: string } {
  const description = globalThis.navigator?.userAgent ?? "";
  return {
    browser: /(Edg|OPR|SamsungBrowser|Firefox|Chrome|Version)\/[\d.]+/.exec(description)?.[0],
    system: /\(([^)]+)\)/.exec(description)?.[1],
  };
}
