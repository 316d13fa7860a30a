import { runInOneWindow } from "../../platform/locks/run_in_one_window";
import type {
  NotificationContent,
  ScheduledNotification,
} from "../../platform/notifications/notification_content";
import { NotificationService } from "../../platform/notifications/notification_service";
import { showSystemNotification } from "../../platform/notifications/show_notification";
import type { SettingsValue } from "../../platform/settings_storage/settings_storage";
import { handleGlobalException } from "../logging/handle_global_exception";
import type { SettingsStore } from "../settings/settings_store";
import type { NotificationFeature } from "./notification_channels";
import { NotificationProvider } from "./notification_provider";
import { nameOwnMoment } from "./own_moment";

export const schedulesKey = "SCHEDULED_NOTIFICATIONS";

/** The app's notifications: one provider a feature over the phone's one scheduler. */
export class NotificationManager {
  readonly #store: SettingsStore;
  readonly #service: NotificationService;
  readonly #providers: Readonly<Record<NotificationFeature, NotificationProvider>>;

  /** `showInApp` has a notification drawn over the page where the phone does not show it. */
  constructor(store: SettingsStore, showInApp: (content: NotificationContent) => void) {
    this.#store = store;
    const show = (scheduled: NotificationContent, time: number) => {
      const content = nameOwnMoment(scheduled, time);
      showSystemNotification(content)
        .catch((error) => {
          handleGlobalException(error);
          return false;
        })
        .then((shown) => {
          if (!shown) showInApp(content);
        });
    };
    this.#service = new NotificationService(scheduleStorage(store), show);
    const provider = (feature: NotificationFeature) =>
      new NotificationProvider(feature, this.#service, store);
    this.#providers = {
      reminder: provider("reminder"),
      note: provider("note"),
      course: provider("course"),
      prayer: provider("prayer"),
      quran: provider("quran"),
      abstinence: provider("abstinence"),
    };
  }

  findNotificationProvider(feature: NotificationFeature): NotificationProvider {
    return this.#providers[feature];
  }

  /** Shows what falls due, until the window closes. Of several open windows one does it, and the next after it. */
  start(): Promise<never> {
    const show = () => void this.#service.showDue().catch(handleGlobalException);
    document.addEventListener("visibilitychange", () => {
      if (document.visibilityState === "visible") show();
    });
    this.#store.onChangedElsewhere(schedulesKey, show);
    return runInOneWindow(
      "notification-timer",
      () => void this.#service.start().catch(handleGlobalException),
      () => this.#service.stop(),
    );
  }
}

/** What the setting `schedulesKey` holds. A damaged value counts as nothing scheduled. */
export function parseSchedules(stored: SettingsValue | undefined): readonly ScheduledNotification[] {
  try {
    const schedules: unknown = JSON.parse(typeof stored === "string" ? stored : "[]");
    return Array.isArray(schedules) ? schedules : [];
  } catch {
    return [];
  }
}

function scheduleStorage(store: SettingsStore) {
  return {
    read: () => parseSchedules(store.read(schedulesKey)),
    reload: () => store.reload(schedulesKey).catch(handleGlobalException),
    write: (schedules: readonly ScheduledNotification[]) =>
      store.write(schedulesKey, JSON.stringify(schedules)),
  };
}
