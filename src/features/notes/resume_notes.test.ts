import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { openTestDatabases } from "../../../service/open_test_databases";
import { startTestSession } from "../../../service/start_test_session";
import { DatabaseProvider } from "../../core/database/database_provider";
import {
  NotificationManager,
  parseSchedules,
  schedulesKey,
} from "../../core/notifications/notification_manager";
import { serviceRegistry } from "../../core/registry/service_registry";
import { SettingsStore } from "../../core/settings/settings_store";
import type { SettingsValue } from "../../platform/settings_storage/settings_storage";
import { deleteNote, listNotes, saveNote } from "./data/note_store";
import { deleteReminder, listReminders, saveReminder } from "./data/reminder_store";
import { NoteHolder } from "./note/note_holder";
import { newRepeatRule } from "./records/repeat_rule";
import { ReminderFormHolder } from "./reminder/reminder_form_holder";
import { resumeNotes } from "./resume_notes";

const tomorrow = () => Date.now() + 86_400_000;
let settings: Map<string, SettingsValue>;
let databases: DatabaseProvider;
let shown: string[];

beforeEach(async () => {
  ({ settings } = await startTestSession());
  databases = await openTestDatabases();
  shown = [];
  startNotifications();
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

function startNotifications(): void {
  const manager = new NotificationManager(serviceRegistry.get(SettingsStore), ({ title }) =>
    shown.push(title),
  );
  serviceRegistry.registerInstanceIfAbsent(NotificationManager, manager);
}

/** What a start would find if the app were cut off now. */
async function copySettings(): Promise<Record<string, SettingsValue>> {
  await new Promise((resolve) => setTimeout(resolve, 2));
  return Object.fromEntries(settings);
}

async function restart(stored?: Record<string, SettingsValue>): Promise<void> {
  ({ settings } = await startTestSession(stored ?? (await copySettings())));
  serviceRegistry.registerInstanceIfAbsent(DatabaseProvider, databases);
  startNotifications();
  await resumeNotes();
}

const medicine = {
  ...{ title: "دارو", description: null, location: null, link: null, color: 3, categoryId: null },
  alerts: [0],
};
/** When something rings. */
const planned = (): number[] =>
  parseSchedules(settings.get(schedulesKey))
    .map(({ next }) => next)
    .sort();
const notes = async () => (await listNotes()).map(({ title, description }) => `${title}: ${description}`);

test("a note is there once, wherever between its first letter and its end the app was cut off", async () => {
  const holder = new NoteHolder();
  holder.change({ title: "خرید", description: "نان" });
  const cutOff = await copySettings();
  await holder.save();
  await restart(cutOff);
  expect(await notes()).toEqual(["خرید: نان"]);

  const [note] = await listNotes();
  new NoteHolder(note).change({ description: "نان و شیر" });
  await restart();
  expect(await notes()).toEqual(["خرید: نان و شیر"]);
  // A full phone may keep what it was to forget.
  await restart(cutOff);
  expect(await notes()).toEqual(["خرید: نان و شیر"]);
  new NoteHolder((await listNotes())[0]).change({ title: "" });
  await restart();
  expect(new NoteHolder((await listNotes())[0]).state).toMatchObject({ title: "", description: "نان و شیر" });
});

test("a new note without a title waits in its editor", async () => {
  new NoteHolder().change({ description: "پنیر", reminderTime: tomorrow() });
  await restart();
  expect(await notes()).toEqual([]);
  expect(new NoteHolder().state.description).toBe("پنیر");
});

test("a note whose time comes before the next start is told of then, and keeps the day on which it was written", async () => {
  const writtenBy = Date.now() + 1000;
  new NoteHolder().change({ title: "خرید", description: "نان", reminderTime: tomorrow() });
  const cutOff = await copySettings();
  vi.useFakeTimers({ now: tomorrow() + 1000, toFake: ["Date"] });
  await restart(cutOff);
  await vi.waitFor(() => expect(shown).toEqual(["خرید"]));
  expect((await listNotes())[0]!.updatedAt).toBeLessThan(writtenBy);
});

test("what was left in a note stands beside what has been written into it since", async () => {
  const note = await saveNote({ title: "خرید", description: "نان", reminderTime: null });
  await restart();
  new NoteHolder(note).change({ description: "نان و شیر" });
  const cutOff = await copySettings();
  await saveNote({ ...note, description: "پنیر" }, note.id);
  await restart(cutOff);
  await restart(cutOff);
  expect(await notes()).toEqual(["خرید: نان و شیر", "خرید: پنیر"]);
});

test("an editor shows what another window has made of its note meanwhile", async () => {
  // Both windows have started: a start saves what it finds half written.
  await resumeNotes();
  const [here, there] = [new NoteHolder(), new NoteHolder()];
  here.change({ title: "خرید" });
  await there.readAgain();
  there.change({ description: "نان" });
  await there.save();
  await here.readAgain();
  expect(here.state.description).toBe("نان");
  here.change({ description: "نان و شیر" });
  await here.save();
  expect(await notes()).toEqual(["خرید: نان و شیر"]);

  const [third, fourth] = [new NoteHolder(), new NoteHolder()];
  third.change({ title: "سفر" });
  await fourth.readAgain();
  fourth.discard();
  await third.readAgain();
  expect(third.state.title).toBe("");
});

test("a reminder that was being saved is there once; one that was only written waits in its form", async () => {
  const form = () => new ReminderFormHolder(undefined, async () => true);
  const holder = form();
  holder.change({ title: "قسط", reminderTime: tomorrow() });
  await restart();
  expect(await listReminders()).toEqual([]);
  const submitted = form();
  const database = await databases.getOrOpenApplicationDatabase();
  const ending = vi.spyOn(databases, "getOrOpenApplicationDatabase").mockRejectedValue(new Error("left"));
  await submitted.submit();
  const cutOff = await copySettings();
  ending.mockResolvedValue(database);
  await submitted.submit();
  await restart(cutOff);
  expect(await listReminders()).toMatchObject([{ title: "قسط" }]);
  expect(form().state.form.title).toBe("");

  const [reminder] = await listReminders();
  const editor = new ReminderFormHolder(reminder, async () => true);
  editor.change({ title: "قسط دوم" });
  await restart();
  const again = new ReminderFormHolder(reminder, async () => true);
  expect(again.state.form.title).toBe("قسط دوم");
  again.close();
  expect(new ReminderFormHolder(reminder, async () => true).state.form.title).toBe("قسط");
});

test("a repeating reminder whose change was being saved isn't told of for its first day", async () => {
  const lastWeek = Date.now() - 7 * 86_400_000;
  const reminder = await saveReminder({
    ...medicine,
    reminderTime: lastWeek + 3_600_000,
    repeats: true,
    rule: newRepeatRule,
  });
  const editor = new ReminderFormHolder(reminder, async () => true);
  editor.change({ title: "قرص" });
  const ending = vi.spyOn(databases, "getOrOpenApplicationDatabase").mockRejectedValue(new Error("left"));
  await editor.submit();
  const cutOff = await copySettings();
  ending.mockRestore();
  await restart(cutOff);
  expect(await listReminders()).toMatchObject([{ title: "قرص" }]);
  expect(shown).toEqual([]);
});

test("a start schedules anew what has rung ahead of its time, and nothing twice", async () => {
  const rules = [undefined, newRepeatRule, { ...newRepeatRule, mode: "monthly" as const }];
  for (const rule of rules) {
    await saveReminder({
      ...medicine,
      alerts: [0, 60],
      reminderTime: tomorrow(),
      repeats: Boolean(rule),
      rule,
    });
  }
  await saveNote({ title: "خرید", description: "نان", reminderTime: tomorrow() });
  const before = planned();
  settings.delete(schedulesKey);
  await restart();
  expect(planned()).toEqual(before);
  const written = vi.spyOn(SettingsStore.prototype, "write");
  await restart();
  expect(written).not.toHaveBeenCalled();
});

test("what was being deleted as the app ended does not ring after the next start", async () => {
  const entries = { title: "خرید", description: "نان", reminderTime: tomorrow() };
  const [kept, note] = [await saveNote(entries), await saveNote(entries)];
  const reminder = await saveReminder({ ...medicine, reminderTime: tomorrow(), repeats: false });
  const cutOff = await copySettings();
  await deleteNote(note.id);
  await deleteReminder(reminder.id);
  await restart(cutOff);
  expect(planned()).toEqual([kept.reminderTime]);
});

test("notes and reminders keep the hour that was set in another time zone, on the screen and when they ring", async () => {
  vi.stubEnv("TZ", "Asia/Tehran");
  vi.useFakeTimers({ now: new Date(2026, 11, 29, 12), toFake: ["Date"] });
  const reminderTime = new Date(2026, 11, 30, 8).getTime();
  await saveNote({ title: "کاروان", description: "حرکت", reminderTime });
  await saveReminder({ ...medicine, reminderTime, repeats: false });
  for (const mode of ["daily", "monthly"] as const) {
    await saveReminder({ ...medicine, reminderTime, repeats: true, rule: { ...newRepeatRule, mode } });
  }
  vi.stubEnv("TZ", "Asia/Baghdad");
  await restart();
  const shown = [...(await listNotes()), ...(await listReminders())].map((row) => row.reminderTime!);
  const hours = [...shown, ...planned()].map((time) => new Date(time).toTimeString().slice(0, 5));
  expect(new Set(hours)).toEqual(new Set(["08:00"]));
});

test("what has rung is silent when its user travels to where its hour is still to come", async () => {
  vi.stubEnv("TZ", "Asia/Tehran");
  vi.useFakeTimers({ now: new Date(2026, 11, 30, 7), toFake: ["Date"] });
  const reminderTime = new Date(2026, 11, 30, 8).getTime();
  await saveNote({ title: "کاروان", description: "حرکت", reminderTime });
  await saveReminder({ ...medicine, reminderTime, repeats: false });
  vi.setSystemTime(new Date(2026, 11, 30, 8, 10));
  settings.delete(schedulesKey);
  vi.stubEnv("TZ", "Asia/Baghdad");
  await restart();
  expect(planned()).toEqual([]);
});
