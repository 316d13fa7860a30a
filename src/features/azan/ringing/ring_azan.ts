import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { appNavigator, pushScreenRoute } from "../../../core/navigation/navigation";
import {
  closeSystemNotifications,
  showSystemNotification,
} from "../../../platform/notifications/show_notification";
import { showToastMessage } from "../../../ui/feedback/toast";
import { type AzanAlarm, azanAlarmTitle } from "../alarms/azan_alarm";
import { azanClock } from "../alarms/azan_clock";
import { azanTimeName } from "../settings/azan_settings";
import { waitsForTap } from "./ask_for_tap";

const tag = "azan";
/** Tells the window that rings when the user has opened the azan in another one. */
const takenOverChannel = "azan";

/**
 * Opens the azan's page, which sounds by itself. Whoever doesn't look at this window gets a notification that leads there.
 * It also comes where the browser keeps the azan silent until the first tap: then the phone sounds for it.
 */
export function ringAzan(alarm: AzanAlarm): void {
  appNavigator().closeTopScreensNamed("AzanRingScreen");
  const closed = pushScreenRoute("AzanRingScreen", alarm);
  const takenOver = new BroadcastChannel(takenOverChannel);
  takenOver.onmessage = () => appNavigator().closeTopScreensNamed("AzanRingScreen");
  void closed.then(() => takenOver.close());
  if (document.visibilityState === "visible" && !waitsForTap()) return;
  showSystemNotification({
    channelKey: tag,
    tag,
    title: azanAlarmTitle(alarm),
    body: "",
    payload: { azan: String(alarm.at) },
    category: "alarm",
    locked: true,
  })
    .then(() => closed)
    .then(() => closeSystemNotifications(tag))
    .catch(handleGlobalException);
}

/** The phone may have ended the page that rang, and left its notification standing. */
export const closeLeftNotification = (): Promise<void> =>
  closeSystemNotifications(tag, (payload) => !azanClock().findDue(Number(payload?.azan)));

/** For a tap on the notification, which may have led to another window than the one that rings. */
export function openNotifiedAzan(at: number): void {
  const alarm = azanClock().findDue(at);
  if (!alarm || appNavigator().topScreen?.name === "AzanRingScreen") return;
  void pushScreenRoute("AzanRingScreen", alarm);
  const takenOver = new BroadcastChannel(takenOverChannel);
  takenOver.postMessage(undefined);
  takenOver.close();
}

/** A day later nobody asks for an azan any more. */
const worthTelling = 24 * 3_600_000;

const wasClosed = "برنامه در حال اجرا نبود";

/** Tells which azans the user has not heard, as soon as he looks at the app. The reports have them all. */
export function tellMissedAzans(alarms: readonly AzanAlarm[], reason = wasClosed): void {
  const azans = alarms.filter(
    ({ at, minutesBefore }) => minutesBefore === 0 && at > Date.now() - worthTelling,
  );
  if (azans.length === 0) return;
  const names = new Intl.ListFormat("fa").format(azans.map(({ time }) => azanTimeName(time)));
  showToastMessage(`اذان ${names} پخش نشد، چون ${reason}.`);
}
