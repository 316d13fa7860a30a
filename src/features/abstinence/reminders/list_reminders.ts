import { convertCalendarDateToDateTime, dateTimeToCalendarSystem } from "../../../dates/calendar_date_time";
import { endOfProgramme, type Programme } from "../records/programme";

interface Reminder {
  readonly id: number;
  readonly at: Date;
  /** It tells that the programme begins, and does not ask for a score. */
  readonly isStart: boolean;
}

const startHour = 9;
const promptHour = 21;
/** For so many days ahead; then they are planned anew. */
const plannedDays = 7;
const hour = 3_600_000;

/** The id of the reminder that asks for a day's score. */
export function promptId(programmeId: number, day: Date): number {
  const { month, day: dayOfMonth } = dateTimeToCalendarSystem("Shamsi", day);
  return Number(`${programmeId}${month}${dayOfMonth}`);
}

/** A day's moment at a full hour, some days later. */
const atHour = (day: Date, hours: number, daysLater = 0): Date =>
  new Date(day.getFullYear(), day.getMonth(), day.getDate() + daysLater, hours);

/** The reminders of a programme for the next days. */
export function listReminders({ id, isPrivate, participate, start }: Programme, now: Date): Reminder[] {
  if (!start || !(isPrivate || participate)) return [];
  const prompts = (first: Date, count: number) =>
    Array.from({ length: count }, (_, day) => {
      const at = atHour(first, promptHour, day);
      return { id: promptId(id, at), at, isStart: false };
    });

  const firstDay = convertCalendarDateToDateTime(start);
  const opening = atHour(firstDay, startHour);
  if (opening > now) {
    const noticeId = Math.floor(Math.random() * 9_999_999);
    return [{ id: noticeId, at: opening, isStart: true }, ...prompts(firstDay, plannedDays)];
  }
  const hoursLeft = Math.trunc(
    (convertCalendarDateToDateTime(endOfProgramme(start)).getTime() - now.getTime()) / hour,
  );
  const daysLeft = Math.max(Math.ceil(hoursLeft / 24), 0);
  const firstPrompt = now.getHours() >= promptHour ? atHour(now, 0, 1) : now;
  return prompts(firstPrompt, Math.min(daysLeft, plannedDays));
}
