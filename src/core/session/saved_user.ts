import { JsonRecord } from "../api/json_record";
import { serviceRegistry } from "../registry/service_registry";
import { SettingsStore } from "../settings/settings_store";
import { Notifier } from "../state/notifier";
import { type AppUser, appUserFromStoredJson, appUserToJson } from "./app_user";
import { readToken, saveTokens } from "./session_tokens";

export const userSettingsKey = "user";

/** Tells of each change of the stored user. */
export const savedUserNotifier = new Notifier<AppUser | undefined>(undefined);

/** The signed-in user as last stored, without tokens. A record that cannot be read counts as no user. */
export function loadSavedUser(): AppUser | undefined {
  const json = JsonRecord.parse(serviceRegistry.get(SettingsStore).readText(userSettingsKey) ?? "");
  return json && appUserFromStoredJson(json);
}

/** Keeps a user's record, and the tokens that came with it. */
export async function saveUser(user: AppUser): Promise<void> {
  if (user.token) await saveTokens(user.token, user.refreshToken ?? readToken("RefreshToken") ?? "");
  const stored = serviceRegistry
    .get(SettingsStore)
    .write(userSettingsKey, JSON.stringify(appUserToJson(user)));
  savedUserNotifier.value = user;
  await stored;
}
