import { buildSettings } from "../core/build_settings";
import { registerDevicePushToken } from "../core/session/push_device";
import { loadSavedUser } from "../core/session/saved_user";
import { hasAccessToken } from "../core/session/session_tokens";
import { onPushPermissionChanged } from "../platform/push/push_subscription";

/** The browser may change this device's address for push messages, and the user may allow them at any time. */
export async function followPushPermission(): Promise<void> {
  if (!buildSettings.pushKey) return;
  const register = async () => {
    const user = hasAccessToken() ? loadSavedUser() : undefined;
    if (user) await registerDevicePushToken(user);
  };
  await onPushPermissionChanged(register);
  await register();
}
