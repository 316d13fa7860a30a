import { runExclusively } from "../../platform/locks/run_exclusively";
import type { ApiAnswer } from "../api/api_answer";
import type { ApiClient } from "../api/api_client";
import { ApiError, isPassingFailure } from "../api/api_error";
import { buildApiUrl } from "../api/api_url";
import { handleGlobalException } from "../logging/handle_global_exception";
import { serviceRegistry } from "../registry/service_registry";
import { SettingsStore } from "../settings/settings_store";
import { readUserAnswer } from "./app_user";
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
    const renewed = refreshToken && (await exchangeRefreshToken(client, refreshToken));
    const isOver = !renewed && (await isRefused(client, refused));
    if (!(await areStillStored())) return;
    if (renewed) await saveTokens(...renewed);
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

/** The new tokens, if the service doesn't refuse them. It may want the old one with "Bearer " before it, or bare. */
export async function exchangeRefreshToken(
  client: ApiClient,
  oldToken: string,
): Promise<readonly [accessToken: string, refreshToken: string] | undefined> {
  for (const form of [`Bearer ${oldToken}`, oldToken]) {
    try {
      const { token, refreshToken = oldToken } = readUserAnswer(await askForTokens(client, form));
      // The session isn't over: the service has said nothing of it.
      if (!token) throw new ApiError("unknown");
      return [token, refreshToken];
    } catch (error) {
      if (!(error instanceof ApiError) || isPassingFailure(error)) throw error;
      handleGlobalException(error);
    }
  }
  return undefined;
}

/** The service takes a refresh token for a minute after its exchange: an answer that got lost can be had again so long. */
async function askForTokens(client: ApiClient, refreshToken: string): Promise<ApiAnswer> {
  const url = buildApiUrl("user/userApi/refreshToken/", { lang: true });
  const ask = () => client.postApiRequest(url, { refreshToken }, { bearerToken: null, timeout: 20_000 });
  return ask().catch((error: ApiError) => {
    if (error.statusCode !== undefined) throw error;
    return ask();
  });
}

/** Whether the service takes a token no longer. A 401 may have meant something else, such as a wrong password. */
async function isRefused(client: ApiClient, bearerToken: string): Promise<boolean> {
  const url = buildApiUrl("user/userApi/getMyProfile/", { lang: true });
  const { status } = await client.fetchAnswer("GET", url, undefined, { bearerToken });
  return status === 401;
}
