import { type TextKey, text } from "../../../l10n/texts";
import type { Alarm } from "../../../platform/alarms/alarm_clock";
import { type AzanTime, azanTimeName } from "../settings/azan_settings";

/** One azan, or a reminder some minutes before it. */
export interface AzanAlarm extends Alarm {
  readonly time: AzanTime;
  /** 0 for the azan itself. */
  readonly minutesBefore: number;
  readonly city: string;
}

export type AzanAlarmType = "reminder" | "morningAzan" | "middayAzan" | "nightAzan";

const azanTypes: Record<AzanTime, AzanAlarmType> = {
  morning: "morningAzan",
  noon: "middayAzan",
  afterNoon: "middayAzan",
  evening: "nightAzan",
  night: "nightAzan",
};

export const azanAlarmType = ({ time, minutesBefore }: AzanAlarm): AzanAlarmType =>
  minutesBefore > 0 ? "reminder" : azanTypes[time];

const timesToAzan = {
  morning: "fajr_adhan_2",
  noon: "dhuhr_adhan_2",
  afterNoon: "asr_adhan_2",
  evening: "maghrib_adhan_2",
  night: "isha_adhan_2",
} as const satisfies Record<AzanTime, TextKey>;

/** The words of a reminder without its number. */
export const minutesToAzan = ({ time }: AzanAlarm): string => `${text("minutes")} ${text(timesToAzan[time])}`;

export const azanAlarmTitle = (alarm: AzanAlarm): string =>
  alarm.minutesBefore > 0
    ? `${alarm.minutesBefore} ${minutesToAzan(alarm)}`
    : text("azan_notification_title", azanTimeName(alarm.time), alarm.city);

/** For a page that shows the city below. */
export const azanCallTitle = (alarm: AzanAlarm): string =>
  azanAlarmTitle(alarm).replace(` ${alarm.city}`, "");
