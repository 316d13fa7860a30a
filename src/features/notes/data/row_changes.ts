import { Notifier } from "../../../core/state/notifier";

/** Changes whenever notes or reminders were written, by the user or by a sync. Every list and count follows it. */
export const rowChanges = new Notifier(0);

export function tellRowChange(): void {
  rowChanges.value += 1;
}
