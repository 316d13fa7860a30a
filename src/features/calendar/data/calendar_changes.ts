import { Notifier } from "../../../core/state/notifier";

/**
 * Changes its value whenever something of the calendar has come from the service: occasions, acts, narrations or lunar
 * months, by which what is on the screen then names its days anew.
 */
export const calendarChanges = new Notifier(0);

export function tellCalendarChange(): void {
  calendarChanges.value += 1;
}
