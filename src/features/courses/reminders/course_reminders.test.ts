import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { startSignedInTestSession, startTestSession } from "../../../../service/start_test_session";
import { NotificationManager } from "../../../core/notifications/notification_manager";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { SettingsStore } from "../../../core/settings/settings_store";
import type { ScheduledNotification } from "../../../platform/notifications/notification_content";
import { CourseReminderHolder, followSession, type RemindedSession } from "./course_reminders";
import { renewCourseReminders } from "./renew_reminders";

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

async function openPhone(start: typeof startTestSession = startTestSession) {
  const { settings } = await start();
  const store = serviceRegistry.get(SettingsStore);
  const shown: string[] = [];
  const manager = new NotificationManager(store, ({ title }) => shown.push(title));
  serviceRegistry.registerInstanceIfAbsent(NotificationManager, manager);
  /** Titles, and the minutes from now at which they come. */
  const stored = () =>
    JSON.parse(store.readText("SCHEDULED_NOTIFICATIONS") ?? "[]") as ScheduledNotification[];
  const scheduled = () => stored().map(({ content, next }) => [content.title, (next - now) / minute]);
  return { settings, stored, scheduled, shown, manager };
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

it("reminds of a session that was moved at its new time, and of none that nobody asked for", async () => {
  const { scheduled } = await openPhone();
  const moved = new CourseReminderHolder([session(1, 50)]);
  await moved.update();
  expect(scheduled()).toEqual([]);
  await new CourseReminderHolder([session(1, 90)]).open();
  await moved.update();
  expect(scheduled()).toEqual([["session 1", 50]]);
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

it.each([
  ["is planned for a new session", [], 90, "plan"],
  ["stays when it fell due while the app was closed", [-10], 20, "keep"],
  ["is planned anew when the session was moved to later", [30], 90, "plan"],
  ["comes at once when the session was moved to where it would have come already", [60], 20, "tell"],
  ["is over when the session was moved to where it would have begun already", [60], -5, "plan"],
  [
    "comes at once when it was missed and the session was moved, also after that has begun",
    [-40],
    -5,
    "tell",
  ],
] as const)("a session's reminder %s", (_, planned, startsIn, step) => {
  const times = planned.map((minutes) => now + minutes * minute);
  const { start } = session(1, startsIn);
  expect(followSession(start, start.getTime() - 30 * minute, times)).toBe(step);
});

it("asks the service for moved sessions before a reminder shows that fell due while the app was closed", async () => {
  const [due, later, sooner, calledOff] = [1, 2, 3, 4];
  const before = [session(due, 80), session(later, 85), session(sooner, 200), session(calledOff, 100)];
  const after = [session(due, 80), session(later, 230), session(sooner, 75)];

  const courseInfo = { id: 2, name: "", exam_id: 2, examPassScore: 12, examDate: "2026-12-30T12:00:00.000Z" };
  const answer = ({ url }: Request) => {
    if (url.includes("getMyCourse")) return Response.json({ data: { id: 2, name: "", type: 2 } });
    if (!url.includes("getOnlineSessions")) return undefined;
    const data = after.map(({ id, title, start }) => ({
      id,
      title,
      weight: id,
      startDate: start,
      courseInfo,
    }));
    return Response.json({ data });
  };
  const phone = await openPhone(() => startSignedInTestSession({ COURSE_SELECTED_DURATION: 1800 }, answer));
  signedInNotifier.value = true;
  await new CourseReminderHolder(before).open();

  vi.setSystemTime(now + 60 * minute);
  vi.stubGlobal("document", new EventTarget());
  phone.manager.renewBeforeShowing("course", renewCourseReminders);
  void phone.manager.start();
  await expect.poll(() => phone.shown).toEqual([`session ${sooner}`, `session ${due}`]);
  expect(phone.scheduled()).toEqual([[`session ${later}`, 200]]);
});
