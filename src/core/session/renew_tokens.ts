import { runExclusively } from "../../platform/locks/run_exclusively";
import type { ApiAnswer } from "../api/api_answer";
import type { ApiClient } from "../api/api_client";
import { ApiError, isPassingFailure } from "../api/api_error";
import { buildApiUrl } from "../api/api_url";
import { serviceRegistry } from "../registry/service_registry";
import { SettingsStore } from "../settings/settings_store";
import { readUserAnswer } from "./app_user";
import { forgetEndedSession } from "./clear_local_session";
import { readToken, saveTokens, tokenSettingsKeys } from "./session_tokens";
import { signedInNotifier } from "./signed_in_notifier";

/**
 * Exchanges the refresh token for new tokens. Each is good for one exchange, so the windows take turns. Without a
 * refresh token the session is over.
 */
export function renewTokens(client: ApiClient): Promise<void> {
  const known = [readToken("AccessToken"), readToken("RefreshToken")];
  return runExclusively("renew tokens", async () => {
    const settings = serviceRegistry.get(SettingsStore);
    await Promise.all(tokenSettingsKeys.map((key) => settings.reload(key)));
    const refreshToken = readToken("RefreshToken");
    if (readToken("AccessToken") !== known[0] || refreshToken !== known[1]) return;
    await (refreshToken ? exchange(client, refreshToken) : endSession());
  });
}

/** Whoever hears of the end finds the session gone already. */
async function endSession(): Promise<void> {
  const forgotten = forgetEndedSession();
  signedInNotifier.value = false;
  await forgotten;
}

async function exchange(client: ApiClient, refreshToken: string): Promise<void> {
  // Whoever signs out or in meanwhile keeps what he has then.
  const isStillStored = () => readToken("RefreshToken") === refreshToken;
  try {
    const renewed = readUserAnswer(await askForTokens(client, refreshToken));
    // The session isn't over: the service has said nothing of it.
    if (!renewed.token) throw new ApiError("unknown");
    if (isStillStored()) await saveTokens(renewed.token, renewed.refreshToken ?? refreshToken);
  } catch (error) {
    if (isUnknownSession(error) && isStillStored()) await endSession();
    throw error;
  }
}

const isUnknownSession = (error: unknown): boolean => error instanceof ApiError && error.statusCode === 401;

/** The refresh token goes out with "Bearer " before it. A service that refuses it so gets it bare. */
async function askForTokens(client: ApiClient, refreshToken: string): Promise<ApiAnswer> {
  const url = buildApiUrl("user/userApi/refreshToken/", { lang: true });
  const send = (token: string) => client.postApiRequest(url, { refreshToken: token }, { bearerToken: null });
  try {
    return await send(`Bearer ${refreshToken}`);
  } catch (refusal) {
    if (isPassingFailure(refusal)) throw refusal;
    return send(refreshToken).catch((error) => {
      // Of the two refusals, the one that ends the session counts.
      throw isPassingFailure(error) || isUnknownSession(error) ? error : refusal;
    });
  }
}
