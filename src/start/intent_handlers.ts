import { appNavigator } from "../core/navigation/navigation";
import type { ScreenTaking } from "../core/navigation/navigator";
import { notificationTarget } from "../core/notifications/notification_target";
import type { AzanAlarm } from "../features/azan/alarms/azan_alarm";
import type { IntentExtras } from "../platform/intents/intent_mailbox";
import { openTarget } from "../ui/screen/open_target";
import { openInAppNotification } from "./show_in_app_notification";

/** What an intent may be about. Each handler looks for its own extras. */
export const intentHandlers: ReadonlyArray<(extras: IntentExtras) => unknown> = [
  openInAppNotification,
  openNotificationTarget,
  openNamedScreen,
  openAzan,
  openShortcut,
];

function openNotificationTarget(extras: IntentExtras): void {
  const target = notificationTarget(extras);
  if (target) openTarget(target);
}

/** The screens that an intent may name, with their routes. */
const namedScreens = new Map<unknown, ScreenTaking>([
  ["CalendarMainScreen", "CalendarMainScreen"],
  ["CalendarCityScreen", "CalendarCityScreen"],
  ["AzanSettingsScreen", "AzanSettingsScreen"],
  ["CounterScreen", "counter_screen"],
]);

function openNamedScreen({ INTENT_NAVIGATE_FLUTTER_SCREEN: name }: IntentExtras): void {
  const screen = namedScreens.get(name);
  if (screen && appNavigator().topScreen?.name !== screen) openTarget({ screen });
}

async function openAzan({ azan, silentAzan, reason }: IntentExtras): Promise<void> {
  if (!silentAzan && typeof azan !== "string") return;
  const ringing = await import("../features/azan/ringing/ring_azan");
  if (silentAzan) ringing.tellMissedAzans([silentAzan as AzanAlarm], reason as string | undefined);
  else ringing.openNotifiedAzan(Number(azan));
}

async function openShortcut({ shortcut_action: actionKey }: IntentExtras): Promise<void> {
  if (typeof actionKey === "string") await (await import("../features/home")).openHomeShortcut(actionKey);
}
