import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type {
  NotificationContent,
  ScheduledNotification,
} from "../../platform/notifications/notification_content";
import { NotificationService } from "../../platform/notifications/notification_service";
import { MemorySettingsStorage } from "../../platform/settings_storage/memory_settings_storage";
import { SettingsStore } from "../settings/settings_store";
import { parseNotificationPayload } from "./notification_payload";
import { NotificationProvider } from "./notification_provider";

let schedules: readonly ScheduledNotification[];
let shown: string[];
/** For which moments they were meant. */
let moments: Date[];
let service: NotificationService;
let store: SettingsStore;
let notes: NotificationProvider;
let reminders: NotificationProvider;

const titles = () => schedules.map((notification) => notification.content.title);

beforeEach(async () => {
  // A Saturday.
  vi.useFakeTimers({ now: new Date(2026, 0, 3, 8, 0) });
  schedules = [];
  shown = [];
  moments = [];
  const storage = {
    read: () => schedules,
    reload: async () => {},
    write: async (next: readonly ScheduledNotification[]) => {
      schedules = next;
    },
  };
  const show = ({ title }: NotificationContent, time: number) => {
    shown.push(title);
    moments.push(new Date(time));
  };
  service = new NotificationService(storage, show);
  store = await SettingsStore.open(new MemorySettingsStorage());
  notes = new NotificationProvider("note", service, store);
  reminders = new NotificationProvider("reminder", service, store);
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
  expect([shown, moments]).toEqual([["daily"], [new Date(2026, 0, 8, 9, 0)]]);
  expect(new Date(schedules[0]!.next)).toEqual(new Date(2026, 0, 9, 9, 0));
});

test("a daily notification follows the user to another time zone", async () => {
  const rule = { hour: 9, minute: 0, weekdays: [] };
  await reminders.scheduleLocalNotification({ title: "daily", body: "" }, rule);
  service.stop();
  const { next } = schedules[0]!;
  schedules = schedules.map((one) => ({ ...one, next: next - 30 * 60_000 }));
  await service.start();
  expect(schedules[0]!.next).toBe(next);
});

test("a repeating notification begins at its first time, and those that nobody saw count", async () => {
  const rule = { hour: 9, minute: 0, weekdays: [], firstAt: new Date(2026, 0, 6, 9, 0), repeat: 3 };
  await reminders.scheduleLocalNotification({ title: "daily", body: "" }, rule);
  await vi.advanceTimersByTimeAsync(3 * 24 * 3_600_000);
  expect(shown).toEqual([]);
  await vi.advanceTimersByTimeAsync(24 * 3_600_000);
  expect(shown).toEqual(["daily"]);
  service.stop();
  vi.setSystemTime(new Date(2026, 0, 8, 12, 0));
  await service.start();
  expect([shown, schedules]).toEqual([["daily", "daily"], []]);
});

test("a time that has passed rings no more", async () => {
  await notes.scheduleLocalNotificationAt(new Date(2026, 0, 2), { title: "late", body: "" });
  await vi.advanceTimersByTimeAsync(60_000);
  expect([shown, schedules]).toEqual([[], []]);
});

test("each has an id of its own, and sound and vibration as the user wants them", async () => {
  const later = new Date(2026, 0, 4);
  const key = "NOTE_NOTIFICATION_PROVIDER_SETTINGS";
  await store.write(key, JSON.stringify({ PLAY_SOUND_KEY: false, VIBRATION_KEY: false }));
  const request = { title: "note", body: "" };
  const ids = await Promise.all([1, 2, 3].map(() => notes.scheduleLocalNotificationAt(later, request)));
  await notes.cancelById(ids[1]!);
  expect(schedules.map(({ content }) => parseNotificationPayload(content.payload)?.notificationId)).toEqual([
    ids[0],
    ids[2],
  ]);
  // The channel itself asks for the vibration.
  expect(schedules[0]?.content).toMatchObject({
    importance: "high",
    silent: true,
    vibrationPattern: undefined,
  });
});

test("what a clock that was ahead took for over still comes in time, and what is over is forgotten", async () => {
  const [time, until] = [new Date(2026, 0, 10, 9), new Date(2026, 0, 11)];
  await notes.scheduleLocalNotificationAt(time, { title: "session", body: "" }, until);
  for (const day of [new Date(2026, 0, 20), new Date(2026, 0, 3)]) {
    service.stop();
    vi.setSystemTime(day);
    await service.start();
    expect(shown).toEqual([]);
  }
  expect(schedules).toMatchObject([{ next: time.getTime() }]);
  for (const day of [new Date(2026, 0, 20), new Date(2026, 1, 20)]) {
    service.stop();
    vi.setSystemTime(day);
    await service.start();
  }
  expect([shown, schedules]).toEqual([[], []]);
});

test("a feature that is switched off schedules nothing and loses what it had", async () => {
  const later = new Date(2026, 0, 4);
  await notes.scheduleLocalNotificationAt(later, { title: "before", body: "" });
  await notes.setEnabled(false);
  expect(await notes.scheduleLocalNotificationAt(later, { title: "after", body: "" })).toBeUndefined();
  expect(schedules).toEqual([]);
  expect(reminders.settings.enabled).toBe(true);
});

test("a feature that is switched off is silent although the phone has no room to keep that", async () => {
  await notes.scheduleLocalNotificationAt(new Date(2026, 0, 4), { title: "before", body: "" });
  vi.spyOn(store, "write").mockRejectedValue(new Error("full"));
  await expect(notes.setEnabled(false)).rejects.toThrow("full");
  expect(schedules).toEqual([]);
});

test("the payload gives back the repeat rule and the feature's data", async () => {
  const rule = { hour: 8, minute: 30, second: 15, weekdays: [1, 5] };
  const data = { type: "quran_alarm" };
  const id = await notes.scheduleLocalNotification({ title: "", body: "", tag: "7", data }, rule);
  const payload = parseNotificationPayload(schedules[0]?.content.payload);
  expect(payload).toMatchObject({ notificationId: id, tag: "7", data, notificationRepeat: rule });
});
