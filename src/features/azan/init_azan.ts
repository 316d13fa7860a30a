import { handleGlobalException } from "../../core/logging/handle_global_exception";
import { signedInNotifier } from "../../core/session/signed_in_notifier";
import { runInOneWindow } from "../../platform/locks/run_in_one_window";
import { notificationPermission } from "../../platform/notifications/notification_permission";
import { onNewDay } from "../../ui/dates/on_new_day";
import { followSelectedCityElsewhere, selectedCityChanges } from "../places";
import { azanClock } from "./alarms/azan_clock";
import { deleteOldAzanReports } from "./alarms/azan_reports";
import { rescheduleAzanAlarms } from "./alarms/reschedule_azan_alarms";
import { askForTap } from "./ringing/ask_for_tap";
import { closeLeftNotification, ringAzan, tellMissedAzans } from "./ringing/ring_azan";
import { findCutOffAlarm } from "./ringing/sounding_alarm";
import { azanSettingsChanges, followAzanSettingsElsewhere } from "./settings/azan_settings";

/** Rings the azans while the app is open, and keeps their plan in step with all that it depends on. */
export async function initAzanOnStartup(): Promise<void> {
  const replan = () => void rescheduleAzanAlarms().catch(handleGlobalException);
  followAzanSettingsElsewhere();
  followSelectedCityElsewhere();
  azanSettingsChanges.subscribe(replan);
  selectedCityChanges.subscribe(replan);
  // Signing out takes the settings along.
  signedInNotifier.subscribe(replan);
  // A window may stay open for longer than the plan reaches.
  onNewDay(replan);
  // The user may come back from the phone's settings, where he has put its clock right.
  notificationPermission.onChange(replan);

  // Of several open windows one rings, and the next after it.
  void runInOneWindow(
    "azan-alarms",
    () => azanClock().start(ringAzan, tellMissedAzans),
    () => azanClock().stop(),
  );
  const cutOff = findCutOffAlarm();
  if (cutOff) ringAzan(cutOff);
  void askForTap().catch(handleGlobalException);
  await Promise.all([closeLeftNotification(), rescheduleAzanAlarms(), deleteOldAzanReports()]);
}
