import { JsonRecord } from "../api/json_record";
import { readToken } from "./session_tokens";

/** A token counts as expired this long before its time, so that it does not run out in the middle of things. */
const marginSeconds = 10_000;

/**
 * Whether the user counts as signed in. Who has a refresh token is so until the service refuses to renew his session,
 * also without a network. Only without one does the session end with its access token.
 */
export function checkAccessTokenExpiry(): boolean {
  const token = readToken("AccessToken");
  if (!token) return false;
  if (readToken("RefreshToken")) return true;
  const expiry = decodeJwtPayload(token)?.real("exp");
  return expiry !== undefined && Math.floor(Date.now() / 1000) < expiry - marginSeconds;
}

/** What a token says. One that cannot be read says nothing. */
function decodeJwtPayload(token: string): JsonRecord | undefined {
  const parts = token.split(".");
  if (parts.length !== 3) return undefined;
  try {
    const bytes = atob(parts[1]!.replaceAll("-", "+").replaceAll("_", "/"));
    return JsonRecord.parse(new TextDecoder().decode(Uint8Array.from(bytes, (byte) => byte.charCodeAt(0))));
  } catch {
    return undefined;
  }
}
