import { DatabaseProvider } from "../core/database/database_provider";
import { runDatabaseStartup } from "../core/database/database_startup";
import { refreshCalendarWidgets } from "../core/home_screen/widgets";
import { handleGlobalException } from "../core/logging/handle_global_exception";
import { setUpErrorReporting } from "../core/logging/set_up_error_reporting";
import { NotificationManager } from "../core/notifications/notification_manager";
import { serviceRegistry } from "../core/registry/service_registry";
import { signedInNotifier } from "../core/session/signed_in_notifier";
import { SettingsStore } from "../core/settings/settings_store";
import { DataSyncManager } from "../core/sync/data_sync_manager";
import { prepareAudio } from "../platform/audio/create_audio";
import {
  isInternetDisconnected,
  onInternetConnected,
  waitForInternet,
} from "../platform/connectivity/connectivity";
import { keepScale } from "../platform/keyboard/keep_scale";
import { onLinkLaunched } from "../platform/links/launch_link";
import { notificationPermission } from "../platform/notifications/notification_permission";
import { loadIcons } from "../ui/controls/icon";
import { onNewDay } from "../ui/dates/on_new_day";
import { showToastMessage } from "../ui/feedback/toast";
import { clockIsSet } from "./clock_is_set";
import { followSession } from "./follow_session";
import { intentHandlers } from "./intent_handlers";
import { loadSyncHandlers } from "./load_sync_handlers";
import { findOpenReceipt, openAppLink } from "./open_app_link";
import { receiveIntents } from "./receive_intents";
import { resumeDownloads } from "./resume_downloads";
import { reopenLeftScreen } from "./return_to_left_page";
import { showUpdateDialog } from "./show_update_dialog";
import { startServiceWorker } from "./start_service_worker";
import { tryUntilDone } from "./try_until_done";
import { checkAppUpdate } from "./update_check";

/** Starts what runs beside the main page. Each task goes its own way: none waits for another or ends with it. */
export function startServices(launchLink: string | undefined): void {
  const tasks: readonly Task[] = [
    setUpErrorReporting,
    followSession,
    startData,
    tellWhatIsForgotten,
    storeWhenThereIsRoom,
    followLunarMonths,
    () => {
      reopenLeftScreen();
      // The receipt lies below what the link opens.
      for (const link of new Set([findOpenReceipt(), launchLink])) if (link) openAppLink(link);
    },
    () => onLinkLaunched(openAppLink),
    () => receiveIntents(intentHandlers),
    offerUpdate,
    resumeDownloads,
    keepScale,
    prepareAudio,
    loadIcons,
    showTabIcon,
    refreshCalendarWidgets,
    async () => (await import("../features/campaigns/follow_counts")).followCounts(),
    startServiceWorker,
  ];
  runEach(tasks);
  // With a clock that is years back, all that has ever rung would lie ahead and ring again.
  void clockIsSet().then(() => runEach(whatRings));
}

type Task = () => unknown;

function runEach(tasks: readonly Task[]): void {
  for (const task of tasks) void Promise.resolve().then(task).catch(handleGlobalException);
}

const whatRings: readonly Task[] = [
  async () => (await import("../features/azan/init_azan")).initAzanOnStartup(),
  startReminders,
];

const longestWaitForNotes = 10_000;

/** The notes come first: what was deleted as the last start ended must not ring now. */
async function startReminders(): Promise<void> {
  const resume = () =>
    import("../features/notes").then(({ resumeNotes }) => resumeNotes()).catch(handleGlobalException);
  // A database that doesn't answer must not silence the whole app.
  await Promise.race([resume(), new Promise((resolve) => setTimeout(resolve, longestWaitForNotes))]);
  // The user may come back from a journey, with another time zone.
  notificationPermission.onChange(resume);
  void serviceRegistry.get(NotificationManager).start().catch(handleGlobalException);
  // Only then: a new plan takes away what fell due while the app was closed.
  (await import("../features/abstinence/reminders/follow_reminders")).followReminders();
}

/** The sync writes into databases that the start may still have to copy. */
async function startData(): Promise<void> {
  const { leftFormsSaved, syncNotesAndReminders } = await import("../features/notes");
  const fetchReminders = () => void syncNotesAndReminders(true);
  // They are to ring on a new phone, too, whether or not their screen is ever opened.
  signedInNotifier.subscribe(fetchReminders);
  const { moveCalendarCitiesToApplicationDatabase } = await import("../features/places");
  await runDatabaseStartup(moveCalendarCitiesToApplicationDatabase).catch(handleGlobalException);
  const manager = serviceRegistry.get(DataSyncManager);
  const waiting = new Set(await loadSyncHandlers());
  for (const handler of waiting) manager.addSyncHandler(handler);
  await leftFormsSaved();
  await waitForInternet();
  // What the user writes without a network goes out when it is back.
  onInternetConnected(fetchReminders);
  await tryUntilDone(() => manager.syncAllHandlers(waiting));
}

/** A private window may say that all is saved, and keep nothing. */
async function tellWhatIsForgotten(): Promise<void> {
  if (await serviceRegistry.get(DatabaseProvider).isPersistent()) return;
  showToastMessage("این پنجرهٔ مرورگر چیزی را نگه نمی‌دارد: هرچه در برنامه ذخیره کنید با بستن آن پاک می‌شود.");
}

/** Whoever makes room on a full phone leaves the app for that, or deletes something in it. */
function storeWhenThereIsRoom(): void {
  const settings = serviceRegistry.get(SettingsStore);
  document.addEventListener("visibilitychange", () => settings.storeAgain().catch(handleGlobalException));
}

/** Each day the service may have moved a month whose moon was seen earlier or later than announced. */
async function followLunarMonths(): Promise<never> {
  const { calendarChanges, ensureOfficialHijriMonths } = await import("../features/calendar");
  calendarChanges.subscribe(() => void refreshCalendarWidgets().catch(handleGlobalException));
  for (;;) {
    const anotherDay = new Promise<void>((begin) => {
      const stop = onNewDay(() => {
        stop();
        begin();
      });
    });
    await tryUntilDone(() => ensureOfficialHijriMonths(1));
    await anotherDay;
  }
}

async function offerUpdate(): Promise<void> {
  if (isInternetDisconnected()) return;
  const update = await checkAppUpdate().catch(handleGlobalException);
  if (update) showUpdateDialog(update);
}

function showTabIcon(): void {
  document.querySelector<HTMLLinkElement>("link[rel=icon]")!.href = "/images/app_icon.svg";
}
