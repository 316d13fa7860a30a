import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { NotificationManager } from "../../../core/notifications/notification_manager";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { onInternetConnected } from "../../../platform/connectivity/connectivity";
import { runExclusively } from "../../../platform/locks/run_exclusively";
import { onNewDay } from "../../../ui/dates/on_new_day";
import { participationChanges } from "../participation_changes";
import { forgetReminders, isReplanDue, renewReminders } from "./plan_reminders";

/** Keeps the reminders planned for whoever is signed in, as long as he wants them. */
export function followReminders(): void {
  const { enabledNotifier } = serviceRegistry.get(NotificationManager).findNotificationProvider("abstinence");
  const followSession = () => {
    // Of several windows, the first one plans for all.
    const renewal = signedInNotifier.value
      ? runExclusively("abstinence-reminders", async () => {
          if (isReplanDue()) await renewReminders();
        })
      : forgetReminders();
    renewal.catch(handleGlobalException);
  };
  signedInNotifier.subscribe(followSession);
  enabledNotifier.subscribe(() => {
    if (enabledNotifier.value && signedInNotifier.value) renewReminders().catch(handleGlobalException);
  });
  // From wherever he joins a programme: its list may not be open to plan for it.
  participationChanges.subscribe(() => {
    if (participationChanges.value?.hasJoined) renewReminders().catch(handleGlobalException);
  });
  // A window may stay open for longer than the plan reaches, and its day begin without a network.
  onNewDay(followSession);
  onInternetConnected(followSession);
  if (signedInNotifier.value) followSession();
}
