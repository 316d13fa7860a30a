import { ApiClient } from "../api/api_client";
import { buildApiUrl } from "../api/api_url";
import { handleGlobalException } from "../logging/handle_global_exception";
import { serviceRegistry } from "../registry/service_registry";
import type { AppUser } from "./app_user";
import { clearLocalSession } from "./clear_local_session";
import { leaveData } from "./data_owner";
import { unregisterPushDevice } from "./push_device";
import { loadSavedUser } from "./saved_user";
import { readBearerToken } from "./session_tokens";
import { signedInNotifier } from "./signed_in_notifier";

const longestWait = 3000;

/**
 * Ends the session here at once, whatever the service says, and waits a moment for it to hear of that. The
 * caller then opens the start page.
 */
export async function signOut(): Promise<void> {
  const bearerToken = readBearerToken();
  const told = bearerToken ? tellService(bearerToken, loadSavedUser()) : undefined;
  // Whoever hears of the end finds the session gone already.
  const cleared = clearLocalSession();
  signedInNotifier.value = false;
  await leaveData().catch(handleGlobalException);
  await cleared;
  await Promise.race([told, new Promise((resolve) => setTimeout(resolve, longestWait))]);
}

/** The device first: once the user is signed out, the service takes nothing more in his name. */
async function tellService(bearerToken: string, user: AppUser | undefined): Promise<void> {
  if (user) await unregisterPushDevice(user, bearerToken);
  await postSignOut(bearerToken).catch(handleGlobalException);
}

export async function postSignOut(bearerToken: string): Promise<void> {
  const url = buildApiUrl("user/logout/");
  await serviceRegistry.get(ApiClient).postApiRequest(url, undefined, { bearerToken });
}
