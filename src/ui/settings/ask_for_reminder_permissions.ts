import { pushScreenRoute } from "../../core/navigation/navigation";
import { areAppPermissionsGranted } from "./granted_permissions";

/**
 * Leads the user through what the phone needs to ring, for reminders that he has just asked for. False when he turns
 * back there.
 */
export const askForReminderPermissions = async (): Promise<boolean> =>
  areAppPermissionsGranted() || (await pushScreenRoute("RequiredPermissionsScreen")) === true;
