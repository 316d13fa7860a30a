import { runExclusively } from "../../../platform/locks/run_exclusively";
import { getSelectedCalendarCity } from "../../places";
import { isAzanEnabled, readAzanSettings, readCalculationMethodType } from "../settings/azan_settings";
import { azanClock } from "./azan_clock";
import { replaceFutureAzanReports } from "./azan_reports";
import { planAzanAlarms } from "./plan_azan_alarms";

let waiting: Promise<void> | undefined;

/**
 * Plans the azans of the next 30 days anew, by what is set at this moment. One planning runs at a time, and all who
 * ask for one that has not begun yet share it.
 */
export function rescheduleAzanAlarms(): Promise<void> {
  waiting ??= runExclusively("azan-planning", () => {
    waiting = undefined;
    return plan();
  });
  return waiting;
}

async function plan(): Promise<void> {
  // Whatever the phone doesn't allow: an open window rings all the same.
  const city = isAzanEnabled() ? (await getSelectedCalendarCity())?.city : undefined;
  const method = readCalculationMethodType();
  const alarms = city ? planAzanAlarms(city, readAzanSettings(), method, new Date()) : [];
  // Without its report an azan still rings.
  const hasChanged = await azanClock().replaceAll(alarms);
  if (hasChanged) await replaceFutureAzanReports(alarms, city, method);
}
