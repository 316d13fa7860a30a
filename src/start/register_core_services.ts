import { ApiClient } from "../core/api/api_client";
import { DatabaseProvider } from "../core/database/database_provider";
import { browserHistory } from "../core/navigation/browser_history";
import { Navigator } from "../core/navigation/navigator";
import { NotificationManager } from "../core/notifications/notification_manager";
import { serviceRegistry } from "../core/registry/service_registry";
import { createApiClient } from "../core/session/create_api_client";
import { SettingsStore } from "../core/settings/settings_store";
import { DataSyncManager } from "../core/sync/data_sync_manager";
import { deviceRecord } from "../core/sync/device_record";
import { openWorkerEngine } from "../platform/database/worker_engine";
import { ThemeController } from "../ui/theme/theme_controller";
import { keepThemeMode } from "./keep_theme_mode";
import { postInAppNotification } from "./show_in_app_notification";

/** Registers what every screen gets from the registry. A second call changes nothing. */
export async function registerCoreServices(opening = SettingsStore.open()): Promise<void> {
  const settings = serviceRegistry.registerInstanceIfAbsent(SettingsStore, await opening);
  serviceRegistry.registerLazyIfAbsent(ApiClient, createApiClient);
  serviceRegistry.registerLazyIfAbsent(
    DatabaseProvider,
    () => new DatabaseProvider(openWorkerEngine(), settings),
  );
  serviceRegistry.registerLazyIfAbsent(DataSyncManager, () => new DataSyncManager(settings, deviceRecord));
  serviceRegistry.registerLazyIfAbsent(Navigator, () => new Navigator(browserHistory));
  serviceRegistry.registerLazyIfAbsent(
    NotificationManager,
    () => new NotificationManager(settings, postInAppNotification),
  );
  serviceRegistry.registerLazyIfAbsent(ThemeController, () => keepThemeMode(new ThemeController(), settings));
}
