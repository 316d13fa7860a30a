import type { NotificationContent } from "../../platform/notifications/notification_content";
import { JsonRecord } from "../api/json_record";

/** What a push message of the service shows. A tap on it hands its data to the app, as texts. */
export function readPushMessage(message = ""): NotificationContent | undefined {
  const json = JsonRecord.parse(message);
  const notification = json?.record("notification");
  const title = notification?.text("title");
  if (!title) return undefined;
  const data = Object.entries(json?.record("data").members ?? {}).map(([key, value]) => [key, String(value)]);
  const body = notification?.text("body") ?? "";
  return { channelKey: "push", title, body, payload: Object.fromEntries(data) };
}
