import { beforeEach, expect, test, vi } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startTestSession } from "../../../../service/start_test_session";
import { openApplicationDatabase } from "../../../core/database/open_databases";
import { NotificationManager } from "../../../core/notifications/notification_manager";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { dateTimeToDefaultCalendar } from "../../../dates/calendar_date_time";
import { deleteReminder, findReminder, listReminders, saveReminder } from "../data/reminder_store";
import { newRepeatRule, type RepeatRule } from "../records/repeat_rule";
import { newReminder, readReminderForm } from "./reminder_form";
import { ReminderFormHolder } from "./reminder_form_holder";

const tomorrow = Date.now() + 86_400_000;
const allowed = async () => true;

beforeEach(async () => {
  await startTestSession();
  await openTestDatabases();
  const manager = new NotificationManager(serviceRegistry.get(SettingsStore), () => {});
  serviceRegistry.registerInstanceIfAbsent(NotificationManager, manager);
});

test("a reminder needs a title and a time to come, and the user's leave to ring", async () => {
  let mayRing = false;
  const holder = new ReminderFormHolder(undefined, async () => mayRing);
  holder.change({ title: "  " });
  await holder.submit();
  expect(Object.values(holder.state.errors).filter(Boolean)).toHaveLength(2);
  holder.change({ title: " جلسه ", reminderTime: Date.now() - 1000 });
  await holder.submit();
  expect(holder.state.errors.reminderTime).toBeTruthy();
  holder.change({ reminderTime: tomorrow, link: " ", repeats: true, rule: newRepeatRule });
  expect(await holder.submit()).toBeUndefined();
  expect(await listReminders()).toEqual([]);
  expect(new ReminderFormHolder(undefined, allowed).state.form).toEqual(holder.state.form);

  mayRing = true;
  expect(await holder.submit()).toBe(true);
  expect(await listReminders()).toMatchObject([
    { title: "جلسه", reminderTime: tomorrow, link: null, rule: { mode: "daily" } },
  ]);
});

test.each<[string, RepeatRule | undefined, boolean]>([
  ["comes every day can be changed as it is", newRepeatRule, true],
  ["has come three times needs a new day", { ...newRepeatRule, end: "repeatNumber", times: 3 }, false],
  ["came once needs a new day", undefined, false],
])("a reminder of last week that %s", async (_, rule, isSaved) => {
  const reminderTime = Date.now() - 7 * 86_400_000;
  const form = { ...newReminder, title: "دارو", reminderTime, repeats: !!rule, rule };
  const holder = new ReminderFormHolder(await saveReminder(readReminderForm(form)), allowed);
  holder.setTime(reminderTime + 3_600_000);
  expect(!!(await holder.submit())).toBe(isSaved);
});

test("a weekly reminder that is over comes again when its new day lies before its end", async () => {
  const day = 86_400_000;
  const reminderTime = Date.now() - 8 * day;
  const weekdays = [(new Date(reminderTime).getDay() + 1) % 7];
  const endsAt = dateTimeToDefaultCalendar(new Date(Date.now() + 2 * day));
  const rule: RepeatRule = { mode: "weekly", weekdays, end: "endDate", endsAt };
  const form = { ...newReminder, title: "کلاس", reminderTime, repeats: true, rule };
  const holder = new ReminderFormHolder(await saveReminder(readReminderForm(form)), allowed);
  expect([0, 2].map((days) => holder.isTooLate(reminderTime + days * day))).toEqual([true, false]);
});

test("only what was entered and neither saved nor thrown away is unsaved", async () => {
  let mayRing = false;
  const holder = new ReminderFormHolder(undefined, async () => mayRing);
  holder.change({ description: "" });
  expect(holder.isUnsaved).toBe(false);
  holder.change({ title: "دارو", reminderTime: tomorrow });
  await holder.submit();
  expect(holder.isUnsaved).toBe(true);
  mayRing = true;
  const saving = holder.submit();
  expect(holder.isUnsaved).toBe(false);
  await saving;
  expect(holder.isUnsaved).toBe(false);

  const [reminder] = await listReminders();
  const editor = new ReminderFormHolder(reminder, allowed);
  expect(editor.isUnsaved).toBe(false);
  editor.change({ color: 1 });
  expect(editor.isUnsaved).toBe(true);
  editor.reset();
  expect(editor.isUnsaved).toBe(false);
});

const thursday = new Date(2030, 0, 3, 20).getTime();
const wednesday = new Date(2030, 0, 2, 20).getTime();

test.each([
  ["its own day goes along", [5], [4]],
  ["another day stays", [6], [6]],
  ["several days stay", [4, 5], [4, 5]],
])("when a weekly reminder is moved from Thursday to Wednesday, %s", (_, weekdays, moved) => {
  const holder = new ReminderFormHolder(undefined, allowed);
  holder.change({ repeats: true, rule: { ...newRepeatRule, mode: "weekly", weekdays } });
  holder.setTime(thursday);
  holder.setTime(wednesday);
  expect(holder.state.form).toMatchObject({ reminderTime: wednesday, rule: { weekdays: moved } });
});

test("a reminder is saved, and not twice, though the phone has no room for its alarms", async () => {
  const settings = serviceRegistry.get(SettingsStore);
  vi.spyOn(settings, "write").mockRejectedValue(new Error("The quota has been exceeded"));
  const holder = new ReminderFormHolder(undefined, allowed);
  holder.change({ title: "قسط", reminderTime: tomorrow });
  expect(await holder.submit()).toBe(true);
  vi.restoreAllMocks();
  expect(await listReminders()).toHaveLength(1);
});

test("a changed reminder keeps its row; one that was deleted meanwhile is written anew", async () => {
  const first = new ReminderFormHolder(undefined, allowed);
  first.change({ title: "قسط", reminderTime: tomorrow });
  await first.submit();
  const [reminder] = await listReminders();
  const editor = new ReminderFormHolder(reminder, allowed);
  editor.change({ title: "قسط دوم" });
  expect(await editor.submit()).toBe(true);
  expect(await findReminder(reminder!.id)).toMatchObject({ title: "قسط دوم" });

  await deleteReminder(reminder!.id);
  expect(await editor.submit()).toBe(true);
  expect(await listReminders()).toMatchObject([{ title: "قسط دوم" }]);
  // By a sync, while its page is still open below.
  await (await openApplicationDatabase()).execute("DELETE FROM reminders");
  expect(await editor.submit()).toBe(true);
  expect(await findReminder(reminder!.id)).toMatchObject({ title: "قسط دوم" });
});
