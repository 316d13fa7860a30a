import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { startTestSession } from "../../../../service/start_test_session";
import { NotificationManager } from "../../../core/notifications/notification_manager";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import type { ScheduledNotification } from "../../../platform/notifications/notification_content";
import { CourseReminderHolder, type RemindedSession } from "./course_reminders";

const minute = 60_000;
const now = new Date(2026, 6, 1, 12).getTime();
const session = (id: number, minutesFromNow: number): RemindedSession => ({
  id,
  course: { name: "course" },
  title: `session ${id}`,
  start: new Date(now + minutesFromNow * minute),
});

beforeEach(() => void vi.useFakeTimers({ now, toFake: ["Date"] }));
afterEach(() => void vi.useRealTimers());

async function openPhone() {
  const { settings, storage } = await startTestSession();
  const store = serviceRegistry.get(SettingsStore);
  serviceRegistry.registerInstanceIfAbsent(NotificationManager, new NotificationManager(store, () => {}));
  /** Titles, and the minutes from now at which they come. */
  const stored = () =>
    JSON.parse(store.readText("SCHEDULED_NOTIFICATIONS") ?? "[]") as ScheduledNotification[];
  const scheduled = () => stored().map(({ content, next }) => [content.title, (next - now) / minute]);
  return { settings, storage, stored, scheduled };
}

it("reminds of the sessions to come, as long before as chosen", async () => {
  const { settings, scheduled } = await openPhone();
  const holder = new CourseReminderHolder([session(1, -60), session(2, 20), session(3, 90)]);
  await holder.open();
  expect(scheduled()).toEqual([
    ["session 2", 20],
    ["session 3", 90],
  ]);
  await holder.changeLeadTime(1800);
  expect(scheduled()).toEqual([["session 3", 60]]);
  expect(settings.get("COURSE_SELECTED_DURATION")).toBe(1800);
});

it("reminds of a session that was moved at its new time, and of none that was called off or that nobody asked for", async () => {
  const { scheduled } = await openPhone();
  const moved = new CourseReminderHolder([session(1, 50)]);
  await moved.update();
  expect(scheduled()).toEqual([]);
  await new CourseReminderHolder([session(1, 90), session(2, 95)]).open();
  await moved.update();
  expect(scheduled()).toEqual([["session 1", 50]]);
});

it("never fails, though the phone has no room for what the service has changed", async () => {
  const { storage, scheduled } = await openPhone();
  await new CourseReminderHolder([session(1, 90), session(2, 95)]).open();
  vi.spyOn(storage, "write").mockRejectedValue(new Error("full"));
  await new CourseReminderHolder([session(1, 90)]).update();
  expect(scheduled()).toContainEqual(["session 1", 90]);
});

it("keeps the last of quick changes, and doubles nothing", async () => {
  const { scheduled } = await openPhone();
  const sessions = [session(1, 90)];
  const holder = new CourseReminderHolder(sessions);
  await Promise.all([
    holder.open(),
    holder.setEnabled(false),
    holder.setEnabled(true),
    holder.changeLeadTime(300),
    new CourseReminderHolder([session(2, 120)]).open(),
  ]);
  expect(scheduled()).toEqual([
    ["session 1", 85],
    ["session 2", 120],
  ]);
  await holder.setEnabled(false);
  expect(scheduled()).toEqual([]);
  expect(new CourseReminderHolder(sessions).state).toEqual({ leadSeconds: 300, enabled: false });
});

it("reminds of a session on its day and no later", async () => {
  const { stored } = await openPhone();
  const start = new Date(2100, 0, 5, 18, 30);
  await new CourseReminderHolder([{ ...session(1, 0), start }]).open();
  const until = new Date(2100, 0, 6).getTime();
  expect(stored()).toMatchObject([{ schedule: { at: start.getTime(), until } }]);
});
