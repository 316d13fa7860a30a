import { Notifier } from "../state/notifier";

/** Counts how often another user than the one before has signed in, in this window. */
export const userChangedNotifier = new Notifier(0);
