import { ApiClient } from "../api/api_client";
import { handleGlobalException } from "../logging/handle_global_exception";
import { serviceRegistry } from "../registry/service_registry";
import { checkAccessTokenExpiry } from "./access_token_expiry";
import { readToken } from "./session_tokens";

/**
 * Whether the user counts as signed in. A session that has run out is renewed first, where that is possible;
 * `onFailure` hears why it was not.
 */
export async function awaitAccessTokenValidity(onFailure?: (error: unknown) => void): Promise<boolean> {
  if (!checkAccessTokenExpiry() && readToken("RefreshToken")) {
    await serviceRegistry
      .get(ApiClient)
      .renewTokens()
      .catch((error) => {
        handleGlobalException(error);
        onFailure?.(error);
      });
  }
  return checkAccessTokenExpiry();
}
