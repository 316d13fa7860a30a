import type { ApiClient } from "../api/api_client";
import { buildApiUriWithLang } from "../api/api_url";
import { readUserAnswer } from "./app_user";
import { readToken, saveTokens } from "./session_tokens";

/** Exchanges the refresh token for new tokens. Everyone waits for this, so it gives up early. */
export async function renewTokens(client: ApiClient): Promise<void> {
  const refreshToken = readToken("RefreshToken");
  if (!refreshToken) return;
  const url = buildApiUriWithLang("/v1/user/userApi/refreshToken/");
  const answer = await client.postApiRequest(url, { refreshToken }, { bearerToken: null, timeout: 10_000 });
  const renewed = readUserAnswer(answer);
  // Whoever has signed out meanwhile stays signed out.
  if (!renewed.token || readToken("RefreshToken") !== refreshToken) return;
  await saveTokens(renewed.token, renewed.refreshToken ?? refreshToken);
}
