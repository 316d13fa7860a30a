import { serviceRegistry } from "../registry/service_registry";
import { type SettingsKey, sessionSettings, signOutSettings } from "../settings/settings_keys";
import { SettingsStore } from "../settings/settings_store";
import { leavePush } from "./push_device";

/** Removes all that the app keeps of a user, and fails when something could not be removed. */
export const clearLocalSession = (): Promise<void> => remove([...sessionSettings, ...signOutSettings]);

/**
 * For a session that the service has ended: the user's settings stay for his next sign-in. What it still sends him must
 * not reach the next one who signs in.
 */
export function forgetEndedSession(): Promise<void> {
  // All requests wait for the end of the session, and need not wait for the sender of messages.
  void leavePush();
  return remove(sessionSettings);
}

async function remove(keys: readonly SettingsKey[]): Promise<void> {
  const settings = serviceRegistry.get(SettingsStore);
  await Promise.all(keys.map((key) => settings.remove(key)));
}
