import { JsonRecord } from "../api/json_record";
import { lastReceived, readToken } from "./session_tokens";

/** A token counts as expired this long before its time, so that it does not run out in the middle of things. */
const marginSeconds = 10_000;

/**
 * Whether an access token is stored that is good for a while yet. One that had run out before it came has done so only by
 * the phone's clock, which is ahead: the service says when it is over.
 */
export function checkAccessTokenExpiry(): boolean {
  const token = readToken("AccessToken") ?? "";
  const expiry = decodeJwtPayload(token)?.real("exp");
  if (expiry === undefined) return false;
  const isGoodAt = (time: number) => Math.floor(time / 1000) < expiry - marginSeconds;
  return isGoodAt(Date.now()) || (token === lastReceived?.token && !isGoodAt(lastReceived.at));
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
