import { subscribeToPush, unsubscribeFromPush } from "../../platform/push/push_subscription";
import { ApiClient } from "../api/api_client";
import { buildApiUrl } from "../api/api_url";
import { buildSettings } from "../build_settings";
import { handleGlobalException } from "../logging/handle_global_exception";
import { serviceRegistry } from "../registry/service_registry";
import type { AppUser } from "./app_user";

/** Names a device to the service that takes no push messages. */
const noPushToken = "web";

/** Lets the service send push messages for the user to this device. It never fails. */
export async function registerDevicePushToken(user: AppUser): Promise<void> {
  const { pushKey } = buildSettings;
  const token = pushKey && (await subscribeToPush(pushKey).catch(handleGlobalException));
  await tellPushDevice("/api/fireBase/addDevice/", user, token || noPushToken);
}

/** Ends that, by the client of a session whose tokens are no longer stored. */
export async function unregisterPushDevice(user: AppUser, client: ApiClient): Promise<void> {
  const token = await leavePush();
  await tellPushDevice("/api/fireBase/deleteDevice/", user, token || noPushToken, client);
}

/** Lets nobody send messages to this device any more, and gives the address that they went to. It never fails. */
export async function leavePush(): Promise<string | undefined> {
  if (!buildSettings.pushKey) return undefined;
  return (await unsubscribeFromPush().catch(handleGlobalException)) ?? undefined;
}

async function tellPushDevice(
  path: string,
  user: AppUser,
  token: string,
  client = serviceRegistry.get(ApiClient),
): Promise<void> {
  try {
    const body = { userId: user.id, token };
    await client.postApiRequest(buildApiUrl(path), body);
  } catch (error) {
    handleGlobalException(error);
  }
}
