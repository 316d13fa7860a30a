import { addNextTimes, type ReminderPeriod, remindersOfPeriod } from "./reminder_periods";
import { listReminders } from "./reminder_store";

export async function countReminders(): Promise<Readonly<Record<ReminderPeriod, number>>> {
  const reminders = addNextTimes(await listReminders());
  const count = (period: ReminderPeriod) => {
    const { upcoming, past } = remindersOfPeriod(reminders, period);
    return upcoming.length + past.length;
  };
  return { today: count("today"), week: count("week"), month: count("month"), all: reminders.length };
}
