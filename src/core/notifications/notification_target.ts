import type { IntentExtras } from "../../platform/intents/intent_mailbox";
import type { ScreenTarget } from "../navigation/navigator";
import { type NotificationPayload, parseNotificationPayload } from "./notification_payload";
import { notificationSources } from "./notification_sources";

const isUpdateNotification = ({ update }: IntentExtras): boolean =>
  update === "true" || update === true || update === 1;

/** Ids come as numbers or as texts of digits, never as anything longer. */
function readId(value: unknown): number | undefined {
  const id = typeof value === "string" && /^\d+$/.test(value) ? Number(value) : value;
  return Number.isSafeInteger(id) ? (id as number) : undefined;
}

const ahdPrayerId = 46;

const projectTargets = new Map<string, (data: IntentExtras) => ScreenTarget | undefined>([
  ["competition", () => ({ screen: "CompetitionsPage" })],
  ["abstinence", () => ({ screen: "AbstinencesPage" })],
  ["notification", (data) => (isUpdateNotification(data) ? undefined : { screen: "AnnouncementsScreen" })],
  ["doubt", () => ({ screen: "DoubtsHistoryScreen" })],
  ["idea", () => ({ screen: "MyIdeasScreen" })],
  [
    "ticket",
    (data) => {
      const id = readId(data.node_id);
      return id === undefined
        ? { screen: "SupportTicketsPage" }
        : { screen: "TicketConversationScreen", values: { id } };
    },
  ],
]);

function ownTarget({ provider, tag, data = {} }: NotificationPayload): ScreenTarget | undefined {
  const source = Object.values(notificationSources).find((known) => known.provider === provider);
  const id = readId(tag);
  if (source?.screen) return { screen: source.screen };
  if (source?.taggedScreen && id !== undefined) return { screen: source.taggedScreen, values: { id } };
  return dataTarget(data);
}

/** The screen that a tapped notification is about: one of a fixed few, whatever the notification says. */
export function notificationTarget(extras: IntentExtras): ScreenTarget | undefined {
  if (!("payload" in extras)) return dataTarget(extras);
  const payload = parseNotificationPayload(extras);
  return payload && ownTarget(payload);
}

function dataTarget(data: IntentExtras): ScreenTarget | undefined {
  if (data.type === "prayer_alarm") return { screen: "prayer_details", values: { id: ahdPrayerId } };
  if (data.type === "quran_alarm") return { screen: "QuranAlarmPage" };
  const programme = readId(data.abstinence_id);
  if (programme !== undefined) return { screen: "AbstinenceProgrammeScreen", values: { id: programme } };
  return projectTargets.get(String(data.projectName))?.(data);
}
