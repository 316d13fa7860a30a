import { Notifier } from "../../../core/state/notifier";

/**
 * Changes its value whenever occasions have come or lunar months were announced: what is on the screen then names
 * days anew.
 */
export const calendarChanges = new Notifier(0);

export function tellCalendarChange(): void {
  calendarChanges.value += 1;
}
