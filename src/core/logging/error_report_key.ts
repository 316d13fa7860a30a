import { serviceRegistry } from "../registry/service_registry";
import { SettingsStore } from "../settings/settings_store";

const settingsKey = "SENTRY_TOKEN";

/** The address for error reports that the service has handed out. A change counts from the next start on. */
export const readErrorReportKey = (): string | undefined =>
  serviceRegistry.get(SettingsStore).readText(settingsKey);

export const saveErrorReportKey = (key: string): Promise<void> =>
  serviceRegistry.get(SettingsStore).write(settingsKey, key);

export const removeErrorReportKey = (): Promise<void> =>
  serviceRegistry.get(SettingsStore).remove(settingsKey);
