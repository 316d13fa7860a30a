import { Notifier } from "../state/notifier";

/** Whether the user is signed in, as the screens show it. */
export const signedInNotifier = new Notifier(false);

/** Whether the service has ended the session and its user has still to be told. */
export const sessionEndNotifier = new Notifier(false);
