import { closeSystemNotifications } from "../../platform/notifications/show_notification";
import { restartApp } from "../../platform/restart/restart_app";
import { handleGlobalException } from "../logging/handle_global_exception";
import type { AppUser } from "./app_user";
import { clearLocalSession } from "./clear_local_session";
import { takeOverData } from "./data_owner";
import { takeOverOpenDrafts } from "./form_drafts";
import { registerDevicePushToken } from "./push_device";
import { saveUser } from "./saved_user";
import { signedInNotifier } from "./signed_in_notifier";

/** So long may it take to register the device before the app begins anew. */
const longestWait = 3000;

/** Opens the session of a user whose code the service has accepted. Fails when it cannot be kept. */
export async function signIn(user: AppUser): Promise<void> {
  if (!user.token) throw new Error("The service has sent no access token");
  const isOther = user.id !== undefined && (await takeOverData(user.id));
  try {
    // The refresh token of an earlier session must not stay beside this user's access token.
    await saveUser({ ...user, refreshToken: user.refreshToken ?? "" });
  } catch (error) {
    await clearLocalSession().catch(() => {});
    throw error;
  }
  await takeOverOpenDrafts().catch(handleGlobalException);
  const registered = registerDevicePushToken(user);
  if (isOther) {
    const cleared = closeSystemNotifications().catch(handleGlobalException);
    await Promise.race([
      Promise.all([registered, cleared]),
      new Promise((resolve) => setTimeout(resolve, longestWait)),
    ]);
    await restartApp();
  }
  signedInNotifier.value = true;
}
