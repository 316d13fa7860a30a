import { expect, it, vi } from "vitest";
import { startTestSession } from "../../../service/start_test_session";
import { buildSettings } from "../build_settings";
import { registerDevicePushToken, unregisterPushDevice } from "./push_device";

it.each([
  { pushKey: "key", permission: "granted", token: '{"endpoint":"https://push.example/1"}' },
  { pushKey: "key", permission: "denied", token: "web" },
  { pushKey: undefined, permission: "granted", token: "web" },
])("registers the device with $permission notifications and the key $pushKey as $token", async (phone) => {
  const { requests } = await startTestSession();
  let subscription: object | undefined;
  const subscribe = async ({ applicationServerKey }: PushSubscriptionOptionsInit) => {
    expect(applicationServerKey).toBe(phone.pushKey);
    subscription = {
      endpoint: "https://push.example/1",
      unsubscribe: async () => (subscription = undefined),
    };
    return subscription;
  };
  const registration = { active: {}, pushManager: { subscribe, getSubscription: async () => subscription } };
  vi.stubGlobal("navigator", { serviceWorker: { getRegistration: async () => registration } });
  vi.stubGlobal("Notification", { permission: phone.permission });
  vi.spyOn(buildSettings, "pushKey", "get").mockReturnValue(phone.pushKey);

  const user = { id: 7, hasPassword: false };
  await registerDevicePushToken(user);
  await unregisterPushDevice(user, "Bearer a");
  expect(await Promise.all(requests.map((request) => request.json()))).toEqual([
    { userId: 7, token: phone.token },
    { userId: 7, token: phone.token },
  ]);
  expect(subscription).toBeUndefined();
});
