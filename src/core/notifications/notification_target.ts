import type { IntentExtras } from "../../platform/intents/intent_mailbox";
import type { LinkTarget } from "../links/parse_app_link";
import { parseNotificationPayload } from "./notification_payload";

const isUpdateNotification = ({ update }: IntentExtras): boolean =>
  update === "true" || update === true || update === 1;

/** Ids come as numbers or as texts of digits, never as anything longer. */
function readId(value: unknown): number | undefined {
  const id = typeof value === "string" && /^\d+$/.test(value) ? Number(value) : value;
  return Number.isSafeInteger(id) ? (id as number) : undefined;
}

const ahdPrayerId = 46;

const projectTargets = new Map<string, (data: IntentExtras) => LinkTarget | undefined>([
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

/** The screen that a tapped notification is about: one of a fixed few, whatever the notification says. */
export function notificationTarget(extras: IntentExtras): LinkTarget | undefined {
  // The app's own notifications wrap what the feature gave them.
  const data: IntentExtras = "payload" in extras ? (parseNotificationPayload(extras)?.data ?? {}) : extras;
  if (data.type === "prayer_alarm") return { screen: "prayer_details", values: { id: ahdPrayerId } };
  if (data.type === "quran_alarm") return { screen: "QuranAlarmPage" };
  const programme = readId(data.abstinence_id);
  if (programme !== undefined) return { screen: "AbstinenceProgrammeScreen", values: { id: programme } };
  return projectTargets.get(String(data.projectName))?.(data);
}
