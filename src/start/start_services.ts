import { runDatabaseStartup } from "../core/database/database_startup";
import { refreshCalendarWidgets } from "../core/home_screen/widgets";
import {
  type IntentHandler,
  ReceiveIntentHandlerManager,
} from "../core/intents/receive_intent_handler_manager";
import { handleGlobalException } from "../core/logging/handle_global_exception";
import { NotificationManager } from "../core/notifications/notification_manager";
import { notificationTarget } from "../core/notifications/notification_target";
import { serviceRegistry } from "../core/registry/service_registry";
import { signedInNotifier } from "../core/session/signed_in_notifier";
import { DataSyncManager } from "../core/sync/data_sync_manager";
import { isInternetDisconnected, onInternetConnected } from "../platform/connectivity/connectivity";
import { onIntentPosted, takeIntents } from "../platform/intents/intent_mailbox";
import { takeLaunchLink } from "../platform/links/launch_link";
import { openTarget } from "../ui/screen/open_target";
import { openAppLink } from "./open_app_link";
import { refreshSession } from "./prepare_session";
import { showUpdateDialog } from "./show_update_dialog";
import { checkAppUpdate } from "./update_check";

const notificationHandler: IntentHandler = {
  test: (extras) => notificationTarget(extras) !== undefined,
  run: (extras) => openTarget(notificationTarget(extras)!),
};

/** What runs beside the main page. Each goes its own way: none waits for another or is ended by its failure. */
const tasks: ReadonlyArray<() => unknown> = [
  startData,
  () => serviceRegistry.get(NotificationManager).start(),
  openLaunchLink,
  () =>
    new ReceiveIntentHandlerManager({ take: takeIntents, onPosted: onIntentPosted }, [
      notificationHandler,
    ]).handleIncomingIntents(),
  offerUpdate,
  refreshCalendarWidgets,
  () =>
    onInternetConnected(() => signedInNotifier.value || void refreshSession().catch(handleGlobalException)),
];

let started = false;

/** Called when the main page stands; only the first call of the app's life starts anything. */
export function startServices(): void {
  if (started) return;
  started = true;
  for (const task of tasks) void Promise.resolve().then(task).catch(handleGlobalException);
}

/** The sync writes into databases that the start may still have to copy. Its handlers come from the features. */
async function startData(): Promise<void> {
  await runDatabaseStartup();
  if (!isInternetDisconnected()) await serviceRegistry.get(DataSyncManager).syncAllHandlers();
}

function openLaunchLink(): void {
  const link = takeLaunchLink();
  if (link) openAppLink(link);
}

async function offerUpdate(): Promise<void> {
  if (isInternetDisconnected()) return;
  const update = await checkAppUpdate();
  if (update) showUpdateDialog(update);
}
