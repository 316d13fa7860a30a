import { ApiClient, type ApiRequestOptions } from "../api/api_client";
import { pushDeviceApiGroup } from "../api/api_groups";
import { buildApiUrl } from "../api/api_url";
import { handleGlobalException } from "../logging/handle_global_exception";
import { serviceRegistry } from "../registry/service_registry";
import type { AppUser } from "./app_user";

/** Names this device to the service. A browser has no push service of its own to ask for a better one. */
const devicePushToken = "web";

/** Lets the service send push messages for the user to this device. It never fails. */
export function registerDevicePushToken(user: AppUser): Promise<void> {
  return tellPushDevice("/api/fireBase/addDevice/", user);
}

/** Ends that, in the name of a session whose token is no longer stored. */
export function unregisterPushDevice(user: AppUser, bearerToken: string): Promise<void> {
  return tellPushDevice("/api/fireBase/deleteDevice/", user, { bearerToken });
}

async function tellPushDevice(path: string, user: AppUser, options?: ApiRequestOptions): Promise<void> {
  try {
    const body = { userId: user.id, token: devicePushToken };
    await serviceRegistry.get(ApiClient).postApiRequest(buildApiUrl(pushDeviceApiGroup, path), body, options);
  } catch (error) {
    handleGlobalException(error);
  }
}
