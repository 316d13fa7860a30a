import { JsonRecord } from "../api/json_record";
import type { NotificationRepeatRule } from "./local_notification_request";

/** What every notification of the app carries, so that it can be found and cancelled again. */
export interface NotificationPayload {
  readonly notificationId: number;
  readonly channelKey: string;
  readonly provider: string;
  readonly tag?: string;
  readonly notificationRepeat?: NotificationRepeatRule;
  readonly data?: Readonly<Record<string, string>>;
}

const secondOfDay = (rule: NotificationRepeatRule): number =>
  rule.hour * 3600 + rule.minute * 60 + (rule.second ?? 0);

function ruleToJson(rule: NotificationRepeatRule): object {
  return {
    endAt: rule.endAt?.toISOString() ?? null,
    repeat: rule.repeat ?? null,
    time: secondOfDay(rule),
    weekdays: rule.weekdays,
    // Spelt like this in stored payloads.
    repeatType: rule.weekdays.length === 0 ? "dilay" : "weekly",
  };
}

function ruleFromJson(json: JsonRecord): NotificationRepeatRule | undefined {
  const time = json.integer("time");
  const weekdays = json.list("weekdays");
  if (time === undefined || !weekdays?.every((day) => typeof day === "number")) return undefined;
  const endAt = Date.parse(json.text("endAt") ?? "");
  return {
    hour: Math.floor(time / 3600),
    minute: Math.floor((time % 3600) / 60),
    second: time % 60,
    weekdays,
    endAt: Number.isNaN(endAt) ? undefined : new Date(endAt),
    repeat: json.integer("repeat"),
  };
}

/** The stored form: one text, in which the feature's data is a text of its own. */
export function buildNotificationPayload(payload: NotificationPayload): Readonly<Record<string, string>> {
  const { notificationId, channelKey, provider, tag, notificationRepeat, data } = payload;
  return {
    payload: JSON.stringify({
      notificationId,
      channelKey,
      provider,
      tag: tag ?? null,
      notificationRepeat: notificationRepeat ? ruleToJson(notificationRepeat) : null,
      data: JSON.stringify(data ?? null),
    }),
  };
}

/** Reads a stored payload; one that the app did not write, or that cannot be read, gives nothing. */
export function parseNotificationPayload(stored: unknown): NotificationPayload | undefined {
  const json = JsonRecord.parse(new JsonRecord(stored).text("payload") ?? "");
  const notificationId = json?.integer("notificationId");
  const channelKey = json?.text("channelKey");
  const provider = json?.text("provider");
  if (!json || notificationId === undefined || channelKey === undefined || provider === undefined) {
    return undefined;
  }
  return {
    notificationId,
    channelKey,
    provider,
    tag: json.text("tag"),
    notificationRepeat: ruleFromJson(json.record("notificationRepeat")),
    data: JsonRecord.parse(json.text("data") ?? "")?.value as NotificationPayload["data"],
  };
}
