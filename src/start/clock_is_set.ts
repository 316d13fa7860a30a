import { DueTimer } from "../platform/timers/due_timer";

/** The app is younger than that. */
const earliest = Date.UTC(2026, 0, 1);

/** A phone whose battery was empty may begin years back, until the network or its user sets its clock. */
export function clockIsSet(): Promise<void> {
  return new Promise((resolve) => {
    const look = () => {
      if (Date.now() >= earliest) resolve();
      else timer.set([earliest]);
    };
    const timer = new DueTimer(look);
    look();
  });
}
