import { afterEach, expect, test, vi } from "vitest";
import { startTestSession } from "../../../../service/start_test_session";
import { NotificationManager } from "../../../core/notifications/notification_manager";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { dateTimeToDefaultCalendar } from "../../../dates/calendar_date_time";
import { newRepeatRule } from "../records/repeat_rule";
import { rescheduleReminder } from "./notifications";

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test("each ring names the reminder's date, the first always comes, and what was missed says so, once", async () => {
  vi.useFakeTimers({ now: new Date(2026, 7, 5, 8) });
  await startTestSession();
  vi.stubGlobal("document", { addEventListener: () => {}, hidden: false });
  const bodies: string[] = [];
  const manager = new NotificationManager(serviceRegistry.get(SettingsStore), ({ title, body }) =>
    bodies.push(`${title} ${body}`),
  );
  serviceRegistry.registerInstanceIfAbsent(NotificationManager, manager);
  void manager.start();
  const reminderTime = new Date(2026, 7, 5, 9).getTime();
  const values = { title: "دارو", description: null, location: null, link: null, color: 3, categoryId: null };
  const rule = newRepeatRule;
  await rescheduleReminder({ id: 1, ...values, reminderTime, alerts: [0, 30], repeats: true, rule });
  // It would repeat until a moment before it comes.
  const endsAt = dateTimeToDefaultCalendar(new Date(2026, 7, 5, 8, 45));
  const ended = { ...newRepeatRule, end: "endDate", endsAt } as const;
  const once = { ...values, title: "سفر", reminderTime, alerts: [0], repeats: true, rule: ended };
  await rescheduleReminder({ id: 2, ...once });
  await vi.advanceTimersByTimeAsync(26 * 3_600_000);
  const told = (title: string, day: number) => `${title} زمان یادآوری: ${day} مرداد 1405 ساعت 09:00`;
  expect(bodies.filter((body) => body.startsWith("دارو"))).toEqual(
    [14, 14, 15].map((day) => told("دارو", day)),
  );
  expect(bodies.filter((body) => body.startsWith("سفر"))).toEqual([told("سفر", 14)]);

  // The phone sleeps from 10 to 18.
  bodies.length = 0;
  const early = { ...values, alerts: [0, 180], repeats: false };
  const at = (hour: number) => new Date(2026, 7, 6, hour).getTime();
  await rescheduleReminder({ id: 3, ...early, title: "قسط", reminderTime: at(14) });
  await rescheduleReminder({ id: 4, ...early, title: "جلسه", reminderTime: at(20) });
  vi.setSystemTime(at(18));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(bodies).toEqual([
    "یادآوری ازدست‌رفته: قسط زمان یادآوری: 15 مرداد 1405 ساعت 14:00",
    "جلسه زمان یادآوری: 15 مرداد 1405 ساعت 20:00",
  ]);
});
