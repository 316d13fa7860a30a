import { JsonRecord } from "../../../core/api/json_record";
import { text } from "../../../l10n/texts";

/** The sound family of an azan, or a reminder some minutes before one. */
export type AzanAlarmType = "reminder" | "morningAzan" | "middayAzan" | "nightAzan";

/** The alarm that opened the azan window. */
export interface AzanAlarm {
  readonly type: AzanAlarmType;
  readonly title: string;
  readonly city: string;
  readonly minutesLeft: number;
}

const types = new Map<string | undefined, AzanAlarmType>([
  ["pre", "reminder"],
  ["morning", "morningAzan"],
  ["midday", "middayAzan"],
  ["night", "nightAzan"],
]);

const azanNames = new Map([
  ["morning", () => text("fajr_adhan_1")],
  ["noon", () => text("dhuhr_adhan_1")],
  ["afternoon", () => text("asr_adhan_1")],
  ["evening", () => text("maghrib_adhan_1")],
  ["night", () => text("isha_adhan_1")],
  ["morning_pre", () => text("fajr_adhan_2")],
  ["noon_pre", () => text("dhuhr_adhan_2")],
  ["afternoon_pre", () => text("asr_adhan_2")],
  ["evening_pre", () => text("maghrib_adhan_2")],
  ["night_pre", () => text("isha_adhan_2")],
]);

/** Reads what the alarm handed over; data of no known kind gives nothing. */
export function parseAzanAlarm(azanData: string): AzanAlarm | undefined {
  const data = JsonRecord.parse(azanData);
  const type = types.get(data?.text("type"));
  if (!data || !type) return undefined;
  const city = data.text("city") ?? "";
  const name = azanNames.get(data.text("azanTime") ?? "")?.();
  const minutes = Number(data.text("time") ?? 0);
  return {
    type,
    title: name === undefined ? (data.text("title") ?? "") : composeTitle(type, name, city),
    city,
    minutesLeft: Number.isSafeInteger(minutes) ? minutes : 0,
  };
}

/** The city stands below the title, and the minutes of a reminder above it. */
const composeTitle = (type: AzanAlarmType, name: string, city: string): string =>
  type === "reminder"
    ? `${text("minutes")} ${name}`
    : text("azan_notification_title", name, city).replace(` ${city}`, "");
