import { runDatabaseStartup } from "../core/database/database_startup";
import { refreshCalendarWidgets } from "../core/home_screen/widgets";
import { reportCaughtError } from "../core/logging/error_reporting";
import { handleGlobalException } from "../core/logging/handle_global_exception";
import { NotificationManager } from "../core/notifications/notification_manager";
import { notificationTarget } from "../core/notifications/notification_target";
import { serviceRegistry } from "../core/registry/service_registry";
import { DataSyncManager } from "../core/sync/data_sync_manager";
import { isInternetDisconnected } from "../platform/connectivity/connectivity";
import type { IntentExtras } from "../platform/intents/intent_mailbox";
import { openTarget } from "../ui/screen/open_target";
import { followSession } from "./follow_session";
import { openAppLink } from "./open_app_link";
import { receiveIntents } from "./receive_intents";
import { showUpdateDialog } from "./show_update_dialog";
import { checkAppUpdate } from "./update_check";

/** Starts what runs beside the main page. Each task goes its own way: none waits for another or ends with it. */
export function startServices(launchLink: string | undefined): void {
  const tasks: ReadonlyArray<() => unknown> = [
    followSession,
    startData,
    () => serviceRegistry.get(NotificationManager).start(),
    () => launchLink && openAppLink(launchLink),
    () => receiveIntents([openNotificationTarget, openShortcut]),
    offerUpdate,
    refreshCalendarWidgets,
    keepAppForOfflineStarts,
  ];
  for (const task of tasks) void Promise.resolve().then(task).catch(reportCaughtError);
}

/** The sync writes into databases that the start may still have to copy. Its handlers come from the features. */
async function startData(): Promise<void> {
  await runDatabaseStartup();
  if (!isInternetDisconnected()) await serviceRegistry.get(DataSyncManager).syncAllHandlers();
}

function openNotificationTarget(extras: IntentExtras): void {
  const target = notificationTarget(extras);
  if (target) openTarget(target);
}

async function openShortcut({ shortcut_action: actionKey }: IntentExtras): Promise<void> {
  if (typeof actionKey === "string") await (await import("../features/home")).openHomeShortcut(actionKey);
}

async function offerUpdate(): Promise<void> {
  if (isInternetDisconnected()) return;
  const update = await checkAppUpdate().catch(handleGlobalException);
  if (update) showUpdateDialog(update);
}

async function keepAppForOfflineStarts(): Promise<void> {
  if (import.meta.env.PROD) await navigator.serviceWorker?.register("/service_worker.js");
}
