import { notificationPermission } from "../../platform/notifications/notification_permission";

/** Whether notes, reminders and the weekly devotions have what they need of the device. */
export const areAppPermissionsGranted = (): boolean => notificationPermission.isGranted;

/** Without what can't be granted here the azan still rings while the app is open. */
export const areAzanPermissionsGranted = (): boolean => !notificationPermission.isMissing;
