import { pushScreenRoute } from "../../core/navigation/navigation";
import { areAppPermissionsGranted } from "./granted_permissions";

/** Reminders that the user has just asked for need what the phone may not allow yet. */
export async function askForReminderPermissions(): Promise<void> {
  if (!(await areAppPermissionsGranted())) await pushScreenRoute("RequiredPermissionsScreen");
}
