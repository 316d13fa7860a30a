import { serviceRegistry } from "../registry/service_registry";
import { SettingsStore } from "../settings/settings_store";

type TokenName = "AccessToken" | "RefreshToken";

export const tokenSettingsKeys = [
  "AccessToken_1",
  "AccessToken_2",
  "RefreshToken_1",
  "RefreshToken_2",
] as const;

/** A stored token. Each lies in the settings in two halves. */
export function readToken(name: TokenName): string | undefined {
  const settings = serviceRegistry.get(SettingsStore);
  const token = (settings.readText(`${name}_1`) ?? "") + (settings.readText(`${name}_2`) ?? "");
  return token.trim() === "" ? undefined : token;
}

/** The access token as the header "Authorization" takes it. */
export function readBearerToken(): string | undefined {
  const token = readToken("AccessToken");
  return token && `Bearer ${token}`;
}

/** Whether the user is signed in. He stays so, also without a network, until the service has ended his session. */
export const hasAccessToken = (): boolean => readToken("AccessToken") !== undefined;

/**
 * Fails when one of them could not be stored. The settings are stored in the order of these calls, and the page may end
 * meanwhile: with the refresh token alone the session goes on.
 */
export async function saveTokens(accessToken: string, refreshToken: string): Promise<void> {
  await Promise.all([saveToken("RefreshToken", refreshToken), saveToken("AccessToken", accessToken)]);
}

async function saveToken(name: TokenName, token: string): Promise<void> {
  const settings = serviceRegistry.get(SettingsStore);
  const middle = Math.floor(token.length / 2);
  await Promise.all([
    settings.write(`${name}_1`, token.slice(0, middle)),
    settings.write(`${name}_2`, token.slice(middle)),
  ]);
}
