import { devicePermissions, type Permission } from "../../platform/permissions/device_permissions";

/** Those that the user is led through; the device asks for the rest by itself. */
export type ShownPermission = Exclude<Permission, "scheduleExactAlarm">;

/** What notes, reminders and the weekly devotions need of the device. */
export const reminderPermissions: readonly ShownPermission[] = ["notification", "ignoreBatteryOptimizations"];

/** What the azan needs, which also opens its screen over other apps. */
export const azanPermissions: readonly ShownPermission[] = [
  ...reminderPermissions,
  "systemAlertWindow",
  "showOnLockScreen",
  "openWindowFromBackground",
];

export const areAppPermissionsGranted = (): Promise<boolean> => areAllGranted(reminderPermissions);

/** Without what can't be granted here the azan still rings while the app is open. */
export const areAzanPermissionsGranted = (): Promise<boolean> =>
  areAllGranted(azanPermissions.filter((permission) => devicePermissions.canBeGranted(permission)));

async function areAllGranted(permissions: readonly Permission[]): Promise<boolean> {
  const answers = await Promise.all(permissions.map((permission) => devicePermissions.isGranted(permission)));
  return answers.every(Boolean);
}
