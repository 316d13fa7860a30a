import { JsonRecord } from "../api/json_record";
import { readToken } from "./session_tokens";

/** A token counts as expired this long before its time, so that it does not run out in the middle of things. */
const marginSeconds = 10_000;

/** Whether an access token is stored that is good for a while yet. */
export function checkAccessTokenExpiry(): boolean {
  const expiry = decodeJwtPayload(readToken("AccessToken") ?? "")?.real("exp");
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
