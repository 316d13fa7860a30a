import { afterEach, expect, test, vi } from "vitest";
import { startTestSession } from "../../../../service/start_test_session";
import { dateTimeToDefaultCalendar } from "../../../dates/calendar_date_time";
import { newRepeatRule, type RepeatRule } from "../records/repeat_rule";
import { describeSilence } from "./describe_silence";
import { newReminder, readReminderForm } from "./reminder_form";

afterEach(() => void vi.useRealTimers());

const daily = newRepeatRule;
const endsToday: RepeatRule = {
  ...daily,
  end: "endDate",
  endsAt: dateTimeToDefaultCalendar(new Date(2026, 7, 5, 23)),
};

test.each([
  [[0, 10], undefined, undefined],
  [[0, 10, 60], undefined, "زمان این هشدار گذشته است: یک ساعت قبل."],
  [[0], daily, undefined],
  [[0, 10], daily, "فقط برای بار اول"],
  [[0, 10], endsToday, "فقط یک بار زنگ می‌زند"],
])(
  "of a reminder in half an hour with the alerts %o and the rule %o, it says what won't ring",
  async (alerts, rule, said) => {
    vi.useFakeTimers({ now: new Date(2026, 7, 5, 8, 30), toFake: ["Date"] });
    await startTestSession();
    const reminderTime = new Date(2026, 7, 5, 9).getTime();
    const silence = describeSilence(
      readReminderForm({ ...newReminder, reminderTime, alerts, repeats: !!rule, rule }),
    );
    if (said) expect(silence).toContain(said);
    else expect(silence).toBeUndefined();
  },
);
