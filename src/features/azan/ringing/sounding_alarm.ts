import type { AzanAlarm } from "../alarms/azan_alarm";
import { azanClock } from "../alarms/azan_clock";

const key = "sounding_azan";

/** Notes what sounds in this window, which may be loaded anew meanwhile; nothing once it has ended. */
export function noteSoundingAlarm(alarm: AzanAlarm | undefined): void {
  if (alarm) sessionStorage.setItem(key, String(alarm.at));
  else sessionStorage.removeItem(key);
}

/** The alarm that a reload of this window has cut off. */
export const findCutOffAlarm = (): AzanAlarm | undefined =>
  azanClock().findDue(Number(sessionStorage.getItem(key)));
