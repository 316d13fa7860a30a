import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { startSignedInTestSession } from "../../../../service/start_test_session";
import { NotificationManager } from "../../../core/notifications/notification_manager";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { SettingsStore } from "../../../core/settings/settings_store";
import { initCalendarDate } from "../../../dates/calendar_date";
import { AbstinenceRepository } from "../abstinence_repository";
import { participationChanges } from "../participation_changes";
import { endOfProgramme, type Programme } from "../records/programme";
import { followReminders } from "./follow_reminders";
import { listReminders } from "./list_reminders";
import { cancelTodaysPrompt, forgetReminders, isReplanDue, planReminders } from "./plan_reminders";

const day = 86_400_000;

/** The second day of the month Farvardin. */
const now = (hour: number, minute = 0) => new Date(2026, 2, 22, hour, minute);

const programme = (id: number, month: number, dayOfMonth: number, year = 1405) => {
  const start = initCalendarDate("Shamsi", year, month, dayOfMonth);
  return { id, isPrivate: true, participate: false, start, end: endOfProgramme(start) };
};

beforeEach(() => vi.useFakeTimers({ now: now(12), toFake: ["Date"] }));
afterEach(() => {
  signedInNotifier.value = false;
  vi.useRealTimers();
});

it.each([
  [
    "starts tomorrow",
    programme(57, 1, 3),
    now(12),
    ["3 9", "3 21", "4 21", "5 21", "6 21", "7 21", "8 21", "9 21"],
  ],
  [
    "starts in half an hour",
    programme(57, 1, 2),
    now(8, 30),
    ["2 9", "2 21", "3 21", "4 21", "5 21", "6 21", "7 21", "8 21"],
  ],
  [
    "runs, before nine",
    programme(57, 1, 1),
    now(20, 59),
    ["2 21", "3 21", "4 21", "5 21", "6 21", "7 21", "8 21"],
  ],
  [
    "runs, from nine on",
    programme(57, 1, 1),
    now(21),
    ["3 21", "4 21", "5 21", "6 21", "7 21", "8 21", "9 21"],
  ],
  // It ends on the 4th.
  ["has 30 hours left", programme(57, 11, 24, 1404), now(18), ["2 21", "3 21"]],
  ["is over", programme(57, 10, 1, 1404), now(12), []],
  ["is not the user's", { ...programme(57, 1, 3), isPrivate: false }, now(12), []],
])("reminds of a programme that %s", (_, one, moment, expected) => {
  const times = listReminders(one, moment).map(({ at }) => `${at.getDate() - 20} ${at.getHours()}`);
  expect(times).toEqual(expected);
});

async function startSignedIn() {
  await startSignedInTestSession();
  vi.stubGlobal("document", new EventTarget());
  signedInNotifier.value = true;
  const store = serviceRegistry.get(SettingsStore);
  serviceRegistry.registerInstanceIfAbsent(NotificationManager, new NotificationManager(store, () => {}));
  const scheduled = (): { next: number; content: { title: string; payload: { payload: string } } }[] =>
    JSON.parse(store.readText("SCHEDULED_NOTIFICATIONS") ?? "[]");
  const ids = () => scheduled().map(({ content }) => JSON.parse(content.payload.payload).notificationId);
  return { scheduled, ids };
}

it("reminds of a programme from the moment that it is joined, wherever that is done", async () => {
  const { scheduled } = await startSignedIn();
  followReminders();
  await expect.poll(isReplanDue).toBe(false);
  expect(scheduled()).toEqual([]);
  const repository = new AbstinenceRepository();
  const [{ id }] = (await repository.readProgrammes("public")) as [Programme];
  await repository.join(id);
  participationChanges.value = { programmeId: id, hasJoined: true };
  await expect.poll(() => scheduled().length).toBe(7);

  // The app stays open for longer than the plan reaches.
  vi.setSystemTime(now(12).getTime() + 8 * day);
  document.dispatchEvent(new Event("visibilitychange"));
  await expect.poll(() => scheduled().filter(({ next }) => next > Date.now()).length).toBe(7);
});

it("plans the two lists beside each other, and leaves out a day that has its score", async () => {
  const { scheduled, ids } = await startSignedIn();

  await Promise.all([
    planReminders("private", [programme(57, 1, 1)]),
    planReminders("public", [{ ...programme(3, 1, 1), isPrivate: false, participate: true }]),
  ]);
  expect(ids().sort()).toEqual([312, 313, 314, 315, 316, 317, 318, 5712, 5713, 5714, 5715, 5716, 5717, 5718]);
  expect(isReplanDue()).toBe(false);
  // The last plan was two days ago, or the clock was ahead then.
  for (const days of [2, -1]) {
    vi.setSystemTime(now(12).getTime() + days * day);
    expect(isReplanDue()).toBe(true);
  }

  vi.setSystemTime(now(12));
  await cancelTodaysPrompt(57);
  await planReminders("private", [programme(57, 1, 1)]);
  expect(ids()).not.toContain(5712);
  expect(ids()).toContain(5713);

  await forgetReminders();
  expect(scheduled()).toEqual([]);
  expect(isReplanDue()).toBe(true);
});
