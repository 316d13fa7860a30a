import { Notifier } from "../state/notifier";

/** Whether the user is signed in, as the screens show it. */
export const signedInNotifier = new Notifier(false);
