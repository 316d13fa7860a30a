import { expect, it, vi } from "vitest";
import { startTestSession } from "../../../service/start_test_session";
import { buildSettings } from "../build_settings";
import { forgetEndedSession } from "./clear_local_session";
import { registerDevicePushToken, unregisterPushDevice } from "./push_device";

const user = { id: 7, hasPassword: false };

/** A browser that takes push messages. Gives what tells whether it is subscribed to them. */
function stubBrowser(permission: string, pushKey: string | undefined): () => boolean {
  let subscription: object | undefined;
  const subscribe = async ({ applicationServerKey }: PushSubscriptionOptionsInit) => {
    expect(applicationServerKey).toBe(pushKey);
    subscription = {
      endpoint: "https://push.example/1",
      unsubscribe: async () => (subscription = undefined),
    };
    return subscription;
  };
  const registration = { active: {}, pushManager: { subscribe, getSubscription: async () => subscription } };
  vi.stubGlobal("navigator", { serviceWorker: { getRegistration: async () => registration } });
  vi.stubGlobal("Notification", { permission });
  vi.spyOn(buildSettings, "pushKey", "get").mockReturnValue(pushKey);
  return () => subscription !== undefined;
}

it.each([
  { pushKey: "key", permission: "granted", token: '{"endpoint":"https://push.example/1"}' },
  { pushKey: "key", permission: "denied", token: "web" },
  { pushKey: undefined, permission: "granted", token: "web" },
])("registers the device with $permission notifications and the key $pushKey as $token", async (phone) => {
  const { client, requests } = await startTestSession();
  const isSubscribed = stubBrowser(phone.permission, phone.pushKey);
  await registerDevicePushToken(user);
  await unregisterPushDevice(user, client);
  expect(await Promise.all(requests.map((request) => request.json()))).toEqual([
    { userId: 7, token: phone.token },
    { userId: 7, token: phone.token },
  ]);
  expect(isSubscribed()).toBe(false);
});

it("takes no messages any more for a user whose session the service has ended", async () => {
  await startTestSession();
  const isSubscribed = stubBrowser("granted", "key");
  await registerDevicePushToken(user);
  expect(isSubscribed()).toBe(true);
  await forgetEndedSession();
  await vi.waitFor(() => expect(isSubscribed()).toBe(false));
});
