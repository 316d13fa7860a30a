import { expect, it, vi } from "vitest";
import { startTestSession } from "../../../../service/start_test_session";
import type { ClockTime } from "../../../dates/clock_time";
import { nextNotificationTime } from "../../../platform/notifications/next_notification_time";
import type { ScheduledNotification } from "../../../platform/notifications/notification_content";
import { buildApiUrl } from "../../api/api_url";
import { serviceRegistry } from "../../registry/service_registry";
import { readUserAnswer } from "../../session/app_user";
import { saveUser } from "../../session/saved_user";
import { SettingsStore } from "../../settings/settings_store";
import { NotificationManager, parseSchedules, schedulesKey } from "../notification_manager";
import {
  changeDayTime,
  chooseWeekdays,
  dailySchedule,
  emptySchedule,
  isDaily,
  isWeekly,
  type WeekNotifyEntry,
  type WeekNotifySchedule,
  weekNotifyScheduleFromJson,
} from "./week_notify_schedule";
import { WeeklyReminderHolder } from "./weekly_reminder_holder";
import {
  ahdPrayerReminder,
  quranCompletionReminder,
  rescheduleWeeklyReminder,
  type WeeklyReminder,
} from "./weekly_reminders";

const day = 24 * 3_600_000;
const at = (hour: number, minute = 0): ClockTime => ({ hour, minute, second: 0 });
const entry = (weekday: number | null, hour: number): WeekNotifyEntry => ({ weekday, time: at(hour) });

/** A signed-in phone. What `intercept` gives for a path comes in place of the service's answer. */
async function openPhone(intercept: (path: string) => Response | undefined = () => undefined) {
  const session = await startTestSession({}, (request) => intercept(new URL(request.url).pathname));
  const store = serviceRegistry.get(SettingsStore);
  serviceRegistry.registerInstanceIfAbsent(NotificationManager, new NotificationManager(store, () => {}));
  const url = buildApiUrl("user/userApi/loginOtpEmail/");
  const answer = await session.client.postApiRequest(url, { email: "a@b.ir", otpCode: "12345" });
  await saveUser(readUserAnswer(answer));
  session.requests.length = 0;
  const scheduled = () =>
    (JSON.parse(store.readText("SCHEDULED_NOTIFICATIONS") ?? "[]") as ScheduledNotification[]).map(
      ({ schedule, content }) => {
        if ("at" in schedule) throw new Error("It comes only once");
        return [content.channelKey.split("_").at(-1), schedule.secondOfDay / 3600, ...schedule.weekdays];
      },
    );
  return { ...session, scheduled };
}

it.each<[WeeklyReminder, WeekNotifySchedule, sent: object[], scheduled: unknown[]]>([
  [
    ahdPrayerReminder,
    { dayEntries: [entry(null, 5)], extraTimes: [entry(null, 17)] },
    [
      { day: 7, time: "05:00" },
      { day: 7, time: "17:00" },
    ],
    [["prayer", 5]],
  ],
  [
    quranCompletionReminder,
    { dayEntries: [entry(null, 5)], extraTimes: [entry(null, 17)] },
    [
      { day: 7, time: "05:00" },
      { day: 7, time: "17:00" },
    ],
    [
      ["quran", 5],
      ["quran", 17],
    ],
  ],
  [
    quranCompletionReminder,
    { dayEntries: [entry(6, 8), entry(5, 9)], extraTimes: [entry(6, 21)] },
    [
      { day: 0, time: "08:00" },
      { day: 6, time: "09:00" },
      { day: 0, time: "21:00" },
    ],
    [
      ["quran", 8, 6],
      ["quran", 9, 5],
      ["quran", 21, 6],
    ],
  ],
])("keeps a schedule and rings at its times", async (reminder, schedule, input, times) => {
  const { requests, scheduled } = await openPhone();
  const holder = new WeeklyReminderHolder(reminder);
  holder.change(schedule);
  await holder.save();
  const { projectId, type } = reminder;
  expect(await requests[0]?.json()).toEqual({ input, project_id: projectId, type });
  expect(scheduled()).toEqual(times);

  // Two screens that load it at once leave no reminder doubled.
  const others = [new WeeklyReminderHolder(reminder), new WeeklyReminderHolder(reminder)] as const;
  await Promise.all(others.map((other) => other.load()));
  expect(others[0].state.settings).toEqual(schedule);
  expect(scheduled()).toEqual(times);
});

it("rings from the next day on, although the phone's clock was ahead when it was set", async () => {
  const { settings } = await openPhone();
  const now = Date.now();
  vi.useFakeTimers({ now: now + 90 * day, toFake: ["Date"] });
  await rescheduleWeeklyReminder(ahdPrayerReminder, dailySchedule(at(6)));
  vi.useRealTimers();
  const [reminder] = parseSchedules(settings.get(schedulesKey));
  expect(nextNotificationTime(reminder!.schedule, now)).toBeLessThan(now + 2 * day);
});

it("switches one reminder off and leaves the other", async () => {
  const { scheduled } = await openPhone();
  const ahd = new WeeklyReminderHolder(ahdPrayerReminder);
  const quran = new WeeklyReminderHolder(quranCompletionReminder);
  for (const holder of [ahd, quran]) {
    holder.change(dailySchedule(at(6)));
    await holder.save();
  }
  ahd.change(emptySchedule);
  await ahd.save();
  expect(scheduled()).toEqual([["quran", 6]]);
});

it.each([
  ["a failing service", () => new Response("{}", { status: 500 })],
  ["an entry without a day", () => Response.json({ data: [{ time: "08:00" }] })],
  ["an unreadable time", () => Response.json({ data: [{ weekDay: 1, time: "0800" }] })],
])("leaves the reminders as they are after %s", async (_, answer) => {
  let isFailing = false;
  const { scheduled } = await openPhone((path) =>
    isFailing && path.includes("weekNotifyApi") ? answer() : undefined,
  );
  const holder = new WeeklyReminderHolder(ahdPrayerReminder);
  holder.change(dailySchedule(at(6)));
  await holder.save();
  isFailing = true;
  await holder.load();
  expect(holder.state.loading.status).toBe("error");
  expect(holder.state.settings).toEqual(dailySchedule(at(6)));
  expect(scheduled()).toEqual([["prayer", 6]]);
});

it("leaves the reminders as they are when a change could not be saved, and tells who has left", async () => {
  let isFailing = false;
  const { scheduled } = await openPhone(() => (isFailing ? new Response("{}", { status: 500 }) : undefined));
  const holder = new WeeklyReminderHolder(ahdPrayerReminder);
  holder.change(dailySchedule(at(6)));
  await holder.save();
  isFailing = true;
  holder.change(emptySchedule);
  const saving = holder.save();
  holder.close();
  expect(await saving).toMatchObject({ status: "error", statusCode: 500 });
  expect(scheduled()).toEqual([["prayer", 6]]);
});

it("sends last what was chosen last, and shows that to whoever comes back meanwhile", async () => {
  await openPhone();
  const holder = new WeeklyReminderHolder(ahdPrayerReminder);
  holder.change(dailySchedule(at(5)));
  const saving = holder.save();
  holder.change(dailySchedule(at(6)));
  holder.close();
  const next = new WeeklyReminderHolder(ahdPrayerReminder);
  await next.load();
  expect(next.state.settings).toEqual(dailySchedule(at(6)));
  expect(await saving).toMatchObject({ status: "success" });
});

it("reads the times as the service writes them", () => {
  const read = (...list: Array<[number, string]>) =>
    weekNotifyScheduleFromJson(list.map(([weekDay, time]) => ({ weekDay, time })));
  const weekly = read([2, "8:5"], [2, "20:00:30"], [0, "06:00"]);
  expect(weekly).toEqual({
    dayEntries: [
      { weekday: 1, time: at(8, 5) },
      { weekday: 6, time: at(6) },
    ],
    extraTimes: [{ weekday: 1, time: { hour: 20, minute: 0, second: 30 } }],
  });
  expect([isDaily(weekly), isWeekly(weekly)]).toEqual([false, true]);
  const daily = read([7, "06:30"], [7, "21:00"]);
  expect([isDaily(daily), isWeekly(daily)]).toEqual([true, false]);
});

it("takes a day's further times away with the day, and those of every day with a new time", () => {
  const schedule = { dayEntries: [entry(1, 8), entry(6, 9)], extraTimes: [entry(1, 20), entry(6, 21)] };
  expect(chooseWeekdays(schedule, [6, 3], at(7))).toEqual({
    dayEntries: [entry(6, 9), entry(3, 7)],
    extraTimes: [entry(6, 21)],
  });
  expect(chooseWeekdays(dailySchedule(at(5)), [6], at(7))).toEqual({
    dayEntries: [entry(6, 7)],
    extraTimes: [],
  });
  const daily = { dayEntries: [entry(null, 5)], extraTimes: [entry(null, 17)] };
  expect(changeDayTime(daily, null, at(6))).toEqual(dailySchedule(at(6)));
});
