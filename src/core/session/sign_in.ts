import type { AppUser } from "./app_user";
import { clearLocalSession } from "./clear_local_session";
import { registerDevicePushToken } from "./push_device";
import { saveUser } from "./saved_user";
import { signedInNotifier } from "./signed_in_notifier";

/** Opens the session of a user whose code the service has accepted. Fails when it cannot be kept. */
export async function signIn(user: AppUser): Promise<void> {
  if (!user.token) throw new Error("The service has sent no access token");
  try {
    // The refresh token of an earlier session must not stay beside this user's access token.
    await saveUser({ ...user, refreshToken: user.refreshToken ?? "" });
  } catch (error) {
    await clearLocalSession().catch(() => {});
    throw error;
  }
  signedInNotifier.value = true;
  void registerDevicePushToken(user);
}
