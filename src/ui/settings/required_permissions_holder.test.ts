import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { DevicePermissions } from "../../platform/permissions/device_permissions";
import { areAzanPermissionsGranted, reminderPermissions } from "./granted_permissions";
import { RequiredPermissionsHolder } from "./required_permissions_holder";

/** What the browser answers for notifications. */
const notification = { permission: "default", requestPermission: async () => {} };

beforeEach(() => {
  notification.permission = "default";
  vi.stubGlobal("Notification", notification);
  vi.stubGlobal("document", Object.assign(new EventTarget(), { visibilityState: "visible" }));
});
afterEach(() => void vi.useRealTimers());

test("the screen may be left once both permissions are granted, or after it was asked about", async () => {
  const permissions = new DevicePermissions();
  permissions.refuse("ignoreBatteryOptimizations");
  notification.permission = "granted";
  const holder = new RequiredPermissionsHolder(reminderPermissions, permissions);
  await holder.open();
  expect([...holder.state]).toEqual(["notification"]);
  expect(await holder.mayLeave()).toBe(false);
  holder.toggleMayLeave();
  expect(await holder.mayLeave()).toBe(true);
  holder.toggleMayLeave();
  await holder.request("ignoreBatteryOptimizations");
  expect(await holder.mayLeave()).toBe(true);
});

test("what can't be granted in this browser keeps nobody on the screen, nor from the azan", async () => {
  expect(await areAzanPermissionsGranted()).toBe(false);
  Reflect.deleteProperty(globalThis, "Notification");
  const holder = new RequiredPermissionsHolder(reminderPermissions, new DevicePermissions());
  await holder.open();
  expect(await holder.mayLeave()).toBe(true);
  expect(await areAzanPermissionsGranted()).toBe(true);
});

test("half a second after the user comes back the rows show what he has changed", async () => {
  vi.useFakeTimers();
  const holder = new RequiredPermissionsHolder(reminderPermissions, new DevicePermissions());
  await holder.open();
  notification.permission = "granted";
  document.dispatchEvent(new Event("visibilitychange"));
  await vi.advanceTimersByTimeAsync(499);
  expect(holder.state.has("notification")).toBe(false);
  await vi.advanceTimersByTimeAsync(1);
  expect(holder.state.has("notification")).toBe(true);
});
