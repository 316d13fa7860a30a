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

type JsonObject = Readonly<Record<string, unknown>>;

const isObject = (value: unknown): value is JsonObject =>
  typeof value === "object" && value !== null && !Array.isArray(value);

const secondOfDay = (rule: NotificationRepeatRule): number =>
  rule.hour * 3600 + rule.minute * 60 + (rule.second ?? 0);

function ruleToJson(rule: NotificationRepeatRule): JsonObject {
  return {
    endAt: rule.endAt?.toISOString() ?? null,
    repeat: rule.repeat ?? null,
    time: secondOfDay(rule),
    weekdays: rule.weekdays,
    // Spelt like this in stored payloads.
    repeatType: rule.weekdays.length === 0 ? "dilay" : "weekly",
  };
}

function ruleFromJson(value: unknown): NotificationRepeatRule | undefined {
  if (!isObject(value) || !("endAt" in value) || !("repeat" in value)) return undefined;
  const { time, repeat, weekdays, endAt } = value;
  if (!Number.isInteger(time) || !Array.isArray(weekdays) || !weekdays.every(Number.isInteger))
    return undefined;
  if (repeat !== null && !Number.isInteger(repeat)) return undefined;
  const end = new Date(typeof endAt === "string" ? endAt : Number.NaN);
  const seconds = time as number;
  return {
    hour: Math.floor(seconds / 3600),
    minute: Math.floor((seconds % 3600) / 60),
    second: seconds % 60,
    weekdays,
    endAt: Number.isNaN(end.getTime()) ? undefined : end,
    repeat: (repeat as number | null) ?? undefined,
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
  if (!isObject(stored) || typeof stored.payload !== "string") return undefined;
  try {
    const content: unknown = JSON.parse(stored.payload);
    if (!isObject(content)) return undefined;
    const { notificationId, channelKey, provider, tag, notificationRepeat, data } = content;
    if (!Number.isInteger(notificationId) || typeof channelKey !== "string" || typeof provider !== "string") {
      return undefined;
    }
    const ownData: unknown = typeof data === "string" ? JSON.parse(data) : undefined;
    return {
      notificationId: notificationId as number,
      channelKey,
      provider,
      tag: typeof tag === "string" ? tag : undefined,
      notificationRepeat: ruleFromJson(notificationRepeat),
      data: isObject(ownData) ? (ownData as Readonly<Record<string, string>>) : undefined,
    };
  } catch {
    return undefined;
  }
}
