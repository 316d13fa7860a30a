import { serviceRegistry } from "../registry/service_registry";
import { type SettingsKey, sessionSettings, signOutSettings } from "../settings/settings_keys";
import { SettingsStore } from "../settings/settings_store";

/** Removes all that the app keeps of a user, and fails when something could not be removed. */
export const clearLocalSession = (): Promise<void> => remove([...sessionSettings, ...signOutSettings]);

/** For a session that the service has ended: the user's settings stay for his next sign-in. */
export const forgetEndedSession = (): Promise<void> => remove(sessionSettings);

async function remove(keys: readonly SettingsKey[]): Promise<void> {
  const settings = serviceRegistry.get(SettingsStore);
  await Promise.all(keys.map((key) => settings.remove(key)));
}
