import { runExclusively } from "../../platform/locks/run_exclusively";
import type { ApiClient } from "../api/api_client";
import { ApiError, isPassingFailure } from "../api/api_error";
import { buildApiUrl } from "../api/api_url";
import { handleGlobalException } from "../logging/handle_global_exception";
import { serviceRegistry } from "../registry/service_registry";
import { SettingsStore } from "../settings/settings_store";
import { type AppUser, readUserAnswer } from "./app_user";
import { forgetEndedSession } from "./clear_local_session";
import { readBearerToken, readToken, saveTokens, tokenSettingsKeys } from "./session_tokens";
import { sessionEndNotifier, signedInNotifier } from "./signed_in_notifier";

/**
 * For an access token that the service has refused. The windows take turns: one of them exchanges the refresh token for
 * new tokens. Where there are none to be had, the session is over.
 */
export function renewTokens(client: ApiClient): Promise<void> {
  const refused = readBearerToken();
  const refreshToken = readToken("RefreshToken");
  /** Another window may have new ones, and whoever signs out or in meanwhile keeps what he has then. */
  const areStillStored = async () => {
    const settings = serviceRegistry.get(SettingsStore);
    await Promise.all(tokenSettingsKeys.map((key) => settings.reload(key)));
    return readBearerToken() === refused && readToken("RefreshToken") === refreshToken;
  };
  return runExclusively("renew tokens", async () => {
    if (!refused || !(await areStillStored())) return;
    const renewed = refreshToken && (await exchange(client, refreshToken));
    const isOver = !renewed && (await isRefused(client, refused));
    if (!(await areStillStored())) return;
    if (renewed) await saveTokens(renewed.token!, renewed.refreshToken ?? refreshToken);
    else if (isOver) await endSession();
  });
}

/** Whoever hears of the end finds the session gone already. */
async function endSession(): Promise<void> {
  const forgotten = forgetEndedSession();
  signedInNotifier.value = false;
  sessionEndNotifier.value = true;
  await forgotten;
}

/** New tokens, if the service doesn't refuse them. Some want "Bearer " before the refresh token, others the bare one. */
async function exchange(client: ApiClient, refreshToken: string): Promise<AppUser | undefined> {
  for (const form of [`Bearer ${refreshToken}`, refreshToken]) {
    try {
      const renewed = await askForTokens(client, form);
      // The session isn't over: the service has said nothing of it.
      if (!renewed.token) throw new ApiError("unknown");
      return renewed;
    } catch (error) {
      if (!(error instanceof ApiError) || isPassingFailure(error)) throw error;
      handleGlobalException(error);
    }
  }
  return undefined;
}

/** The service takes a refresh token for a minute after its exchange: an answer that got lost can be had again so long. */
async function askForTokens(client: ApiClient, refreshToken: string): Promise<AppUser> {
  const url = buildApiUrl("user/userApi/refreshToken/", { lang: true });
  const ask = () => client.postApiRequest(url, { refreshToken }, { bearerToken: null, timeout: 20_000 });
  const answer = await ask().catch((error) => {
    if (error instanceof ApiError && error.statusCode !== undefined) throw error;
    return ask();
  });
  return readUserAnswer(answer);
}

/** Whether the service takes a token no longer. A 401 may have meant something else, such as a wrong password. */
async function isRefused(client: ApiClient, bearerToken: string): Promise<boolean> {
  const url = buildApiUrl("user/userApi/getMyProfile/", { lang: true });
  const { status } = await client.fetchAnswer("GET", url, undefined, { bearerToken });
  return status === 401;
}
