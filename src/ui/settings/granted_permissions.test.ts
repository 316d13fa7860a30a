import { expect, test, vi } from "vitest";
import { areAppPermissionsGranted, areAzanPermissionsGranted } from "./granted_permissions";

test("the azan waits for notifications only where they can be allowed", () => {
  vi.stubGlobal("Notification", { permission: "default" });
  expect(areAzanPermissionsGranted()).toBe(false);
  Reflect.deleteProperty(globalThis, "Notification");
  expect([areAzanPermissionsGranted(), areAppPermissionsGranted()]).toEqual([true, false]);
});
