import { expect, test } from "vitest";
import { buildNotificationPayload } from "./notification_payload";
import { notificationTarget } from "./notification_target";

const local = (data: Record<string, string>, provider = "p", tag?: string) =>
  buildNotificationPayload({ notificationId: 1, channelKey: "c", provider, data, tag });

test.each([
  [{ type: "prayer_alarm", projectName: "idea" }, "prayer_details"],
  [{ projectName: "notification", update: "true" }, undefined],
  [{ projectName: "notification", update: false }, "AnnouncementsScreen"],
  [{ projectName: "ticket" }, "SupportTicketsPage"],
  [{ projectName: "ticket", node_id: "12" }, "TicketConversationScreen"],
  [{ projectName: "ticket", node_id: "12; drop" }, "SupportTicketsPage"],
  [{ projectName: "constructor" }, undefined],
  [local({ type: "quran_alarm" }), "QuranAlarmPage"],
  [local({ abstinence_id: "9" }), "AbstinenceProgrammeScreen"],
  [local({}, "ReminderNotificationProvider", "4"), "ReminderDetailsScreen"],
  [local({}, "NoteNotificationProvider", "4"), "NotifiedNoteScreen"],
  [local({}, "NoteNotificationProvider"), undefined],
  [local({}, "CourseNotificationProvider", "4"), "MyCourseEntryScreen"],
  [{ payload: "{" }, undefined],
])("a tap on %o opens %s", (extras, screen) => {
  expect(notificationTarget(extras)?.screen).toBe(screen);
});
