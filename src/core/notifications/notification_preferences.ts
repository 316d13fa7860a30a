import { ApiClient } from "../api/api_client";
import { buildApiUrl } from "../api/api_url";
import { serviceRegistry } from "../registry/service_registry";
import { loadSavedUser } from "../session/saved_user";

/** The kinds of messages that the service may send to the user's phones, under its own names. */
export interface NotificationPreferences {
  readonly doubt: boolean;
  readonly idea: boolean;
  readonly wiki: boolean;
  readonly competition: boolean;
  readonly abstinence: boolean;
  readonly notification: boolean;
}

/** Reads what the signed-in user has chosen. A kind that the service does not name counts as off. */
export async function loadNotificationPreferences(signal?: AbortSignal): Promise<NotificationPreferences> {
  const url = buildApiUrl("notification/userNotifApi/getUserNotif/", { lang: true });
  const options = { query: { user_id: loadSavedUser()?.id }, signal };
  const answer = await serviceRegistry.get(ApiClient).getApiRequest(url, options);
  const data = answer.json.record("data");
  const chosen = data.has("data") ? data.record("data") : data;
  return {
    doubt: chosen.flag("doubt") ?? false,
    idea: chosen.flag("idea") ?? false,
    wiki: chosen.flag("wiki") ?? false,
    competition: chosen.flag("competition") ?? false,
    abstinence: chosen.flag("abstinence") ?? false,
    notification: chosen.flag("notification") ?? false,
  };
}

export async function saveNotificationPreferences(preferences: NotificationPreferences): Promise<void> {
  const url = buildApiUrl("notification/userNotifApi/setUserNotif/", { lang: true });
  const body = { user_id: loadSavedUser()?.id, ...preferences };
  await serviceRegistry.get(ApiClient).postApiRequest(url, body);
}
