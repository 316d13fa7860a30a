import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { appNavigator, pushScreenRoute } from "../../../core/navigation/navigation";
import { postIntent } from "../../../platform/intents/intent_mailbox";
import {
  closeSystemNotifications,
  showSystemNotification,
} from "../../../platform/notifications/show_notification";
import { showToastMessage } from "../../../ui/feedback/toast";
import { type AzanAlarm, azanAlarmTitle } from "../alarms/azan_alarm";
import { azanClock } from "../alarms/azan_clock";
import { azanTimeName } from "../settings/azan_settings";

const tag = "azan";
/** Tells the window that rings when the user has opened the azan in another one. */
const takenOverChannel = "azan";

/**
 * Opens the azan's page, which sounds by itself. Whoever doesn't look at this window gets a notification that leads there.
 * Where the phone shows none, the azan goes over to the window of the app that he looks at.
 */
export function ringAzan(alarm: AzanAlarm): void {
  appNavigator().closeTopScreensNamed("AzanRingScreen");
  const closed = pushScreenRoute("AzanRingScreen", alarm);
  const takenOver = new BroadcastChannel(takenOverChannel);
  takenOver.onmessage = () => appNavigator().closeTopScreensNamed("AzanRingScreen");
  void closed.then(() => takenOver.close());
  if (document.visibilityState === "visible") return;
  const payload = { azan: String(alarm.at) };
  showSystemNotification({
    channelKey: tag,
    tag,
    title: azanAlarmTitle(alarm),
    body: "",
    payload,
    category: "alarm",
    locked: true,
  })
    .then((isShown) => (isShown ? undefined : postIntent(payload)))
    .then(() => closed)
    .then(() => closeSystemNotifications(tag))
    .catch(handleGlobalException);
}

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

/** Tells which azans the user has not heard, as soon as he looks at the app. The reports have them all. */
export function tellMissedAzans(alarms: readonly AzanAlarm[]): void {
  const azans = alarms.filter(
    ({ at, minutesBefore }) => minutesBefore === 0 && at > Date.now() - worthTelling,
  );
  if (azans.length === 0) return;
  const names = new Intl.ListFormat("fa").format(azans.map(({ time }) => azanTimeName(time)));
  whenVisible(() => showToastMessage(`اذان ${names} پخش نشد، چون برنامه باز نبود.`));
}

function whenVisible(work: () => void): void {
  if (document.visibilityState === "visible") work();
  else document.addEventListener("visibilitychange", work, { once: true });
}
