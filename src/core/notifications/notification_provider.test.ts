import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type {
  NotificationContent,
  ScheduledNotification,
} from "../../platform/notifications/notification_content";
import { NotificationService } from "../../platform/notifications/notification_service";
import { MemorySettingsStorage } from "../../platform/settings_storage/memory_settings_storage";
import { SettingsStore } from "../settings/settings_store";
import { notificationChannels } from "./notification_channels";
import { parseNotificationPayload } from "./notification_payload";
import { NotificationProvider } from "./notification_provider";

let schedules: readonly ScheduledNotification[];
let shown: string[];
let service: NotificationService;
let notes: NotificationProvider;
let reminders: NotificationProvider;

const titles = () => schedules.map((notification) => notification.content.title);

beforeEach(async () => {
  // A Saturday.
  vi.useFakeTimers({ now: new Date(2026, 0, 3, 8, 0) });
  schedules = [];
  shown = [];
  const storage = {
    read: () => schedules,
    write: async (next: readonly ScheduledNotification[]) => {
      schedules = next;
    },
  };
  service = new NotificationService(storage, (content: NotificationContent) => shown.push(content.title));
  const store = await SettingsStore.open(new MemorySettingsStorage());
  notes = new NotificationProvider("NoteNotificationProvider", notificationChannels.note, service, store);
  reminders = new NotificationProvider(
    "ReminderNotificationProvider",
    notificationChannels.reminder,
    service,
    store,
  );
  await service.start();
});

afterEach(() => {
  service.stop();
  vi.useRealTimers();
});

test("cancelling a note leaves the reminder with the same tag", async () => {
  const later = new Date(2026, 0, 4);
  await notes.scheduleLocalNotificationAt(later, { title: "note", body: "", tag: "5" });
  await reminders.scheduleLocalNotificationAt(later, { title: "reminder", body: "", tag: "5" });
  await notes.cancelByTag("5");
  expect(titles()).toEqual(["reminder"]);
});

test("scheduling under the same id replaces, and a damaged payload of another is left alone", async () => {
  const later = new Date(2026, 0, 4);
  await notes.scheduleLocalNotificationAt(later, { id: 1, title: "damaged", body: "" });
  schedules = schedules.map((one) => ({ ...one, content: { ...one.content, payload: { payload: "{" } } }));
  await notes.scheduleLocalNotificationAt(later, { id: 1, title: "first", body: "" });
  await notes.scheduleLocalNotificationAt(later, { id: 1, title: "second", body: "" });
  expect(titles()).toEqual(["damaged", "second"]);
});

test("two replacements that overlap leave nothing doubled", async () => {
  const replace = () =>
    notes.replaceAll(async () => {
      await notes.scheduleLocalNotification(
        { title: "daily", body: "" },
        { hour: 9, minute: 0, weekdays: [] },
      );
    });
  await Promise.all([replace(), replace()]);
  expect(titles()).toEqual(["daily"]);
});

test("a repeating notification comes on its days, as often as it should", async () => {
  const rule = { hour: 7, minute: 30, weekdays: [1, 6], repeat: 3 };
  await reminders.scheduleLocalNotification({ title: "weekly", body: "" }, rule);
  const days: number[] = [];
  for (let day = 0; day < 21; day += 1) {
    const before = shown.length;
    await vi.advanceTimersByTimeAsync(24 * 3_600_000);
    if (shown.length > before) days.push(day);
  }
  // Monday, Saturday, Monday: the first Saturday's time had already passed.
  expect(days).toEqual([1, 6, 8]);
  expect(schedules).toEqual([]);
});

test("what fell due while the app was closed is shown once when it opens", async () => {
  await reminders.scheduleLocalNotification(
    { title: "daily", body: "" },
    { hour: 9, minute: 0, weekdays: [] },
  );
  service.stop();
  vi.setSystemTime(new Date(2026, 0, 8, 12, 0));
  await service.start();
  expect(shown).toEqual(["daily"]);
  expect(new Date(schedules[0]!.next)).toEqual(new Date(2026, 0, 9, 9, 0));
});

test("a feature that is switched off schedules nothing and loses what it had", async () => {
  const later = new Date(2026, 0, 4);
  await notes.scheduleLocalNotificationAt(later, { title: "before", body: "" });
  await notes.setEnabled(false);
  expect(await notes.scheduleLocalNotificationAt(later, { title: "after", body: "" })).toBeUndefined();
  expect(schedules).toEqual([]);
  expect(reminders.settings.enabled).toBe(true);
});

test("the payload gives back the repeat rule and the feature's data", async () => {
  const rule = { hour: 8, minute: 30, second: 15, weekdays: [1, 5] };
  const data = { type: "quran_alarm" };
  const id = await notes.scheduleLocalNotification({ title: "", body: "", tag: "7", data }, rule);
  const payload = parseNotificationPayload(schedules[0]?.content.payload);
  expect(payload).toMatchObject({ notificationId: id, tag: "7", data, notificationRepeat: rule });
});
