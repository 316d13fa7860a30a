import { serviceRegistry } from "../registry/service_registry";
import { SettingsStore } from "../settings/settings_store";
import { userSettingsKey } from "./saved_user";
import { tokenSettingsKeys } from "./session_tokens";

const sessionKeys = [...tokenSettingsKeys, userSettingsKey];

const otherKeysOfUser = [
  // Earlier versions kept these beside the user's record.
  "landlinePhone",
  "nationalCode",
  "birthday",
  "city",
  "is_calendar_location_warning",
  "show_enable_azan",
  "AZAN_ENABLED",
  "AZAN_AUTO_RUN_ENABLED",
  "BATTERY_OPTIMIZE_DISABLED",
  "DISPLAY_OVER_OTHER_APPS",
  "AZAN_SETTINGS_MODEL",
  "AZAN_NIDORA_TYPE",
  "CAMPAIGN_COUNTER_MQTT_CONFIG",
];

/** Removes all that the app keeps of a user, and fails when something could not be removed. */
export async function clearLocalSession(): Promise<void> {
  await remove([...sessionKeys, ...otherKeysOfUser]);
}

/** For a session that the service has ended: the user's settings stay for his next sign-in. */
export async function forgetEndedSession(): Promise<void> {
  await remove(sessionKeys);
}

async function remove(keys: readonly string[]): Promise<void> {
  const settings = serviceRegistry.get(SettingsStore);
  await Promise.all(keys.map((key) => settings.remove(key)));
}
