import { ApiClient } from "../api/api_client";
import { buildApiUrl } from "../api/api_url";
import { handleGlobalException } from "../logging/handle_global_exception";
import { serviceRegistry } from "../registry/service_registry";
import type { AppUser } from "./app_user";
import { clearLocalSession } from "./clear_local_session";
import { leaveData } from "./data_owner";
import { unregisterPushDevice } from "./push_device";
import { exchangeRefreshToken } from "./renew_tokens";
import { loadSavedUser } from "./saved_user";
import { hasAccessToken, readBearerToken, readToken } from "./session_tokens";
import { signedInNotifier } from "./signed_in_notifier";

const longestWait = 3000;

/**
 * Ends the session here at once, whatever the service says, and waits a moment for it to hear of that. The
 * caller then opens the start page.
 */
export async function signOut(): Promise<void> {
  const told = hasAccessToken() ? tellService(keepClient(), loadSavedUser()) : undefined;
  // Whoever hears of the end finds the session gone already.
  const cleared = clearLocalSession();
  signedInNotifier.value = false;
  await leaveData().catch(handleGlobalException);
  await cleared;
  await Promise.race([told, new Promise((resolve) => setTimeout(resolve, longestWait))]);
}

/**
 * A client that goes on in the session's name once its tokens are no longer stored. The access token may have run out:
 * with that one the service would end nothing.
 */
function keepClient(): ApiClient {
  let bearerToken = readBearerToken();
  const refreshToken = readToken("RefreshToken");
  const user = loadSavedUser()?.id;
  return serviceRegistry.get(ApiClient).withSession({
    readBearerToken: () => bearerToken,
    findUser: () => user,
    async renewTokens(client) {
      const renewed = refreshToken && (await exchangeRefreshToken(client, refreshToken));
      if (renewed) bearerToken = `Bearer ${renewed[0]}`;
    },
  });
}

/** The device first: once the user is signed out, the service takes nothing more in his name. */
async function tellService(client: ApiClient, user: AppUser | undefined): Promise<void> {
  if (user) await unregisterPushDevice(user, client);
  await postSignOut(client).catch(handleGlobalException);
}

export async function postSignOut(client: ApiClient): Promise<void> {
  await client.postApiRequest(buildApiUrl("user/logout/"));
}
