import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";

const settingsKey = "LAST_COUNTED_CAMPAIGN";

/** The special campaign that the user has picked last: the counter begins with it. */
export const readLastCountedCampaign = (): number | undefined =>
  serviceRegistry.get(SettingsStore).readNumber(settingsKey);

export function saveLastCountedCampaign(id: number): void {
  serviceRegistry.get(SettingsStore).write(settingsKey, id).catch(handleGlobalException);
}
