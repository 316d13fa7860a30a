import { pushScreenRoute } from "../../../core/navigation/navigation";
import { areAppPermissionsGranted } from "../../../ui/settings/granted_permissions";

/** The reminders of a new programme need what the phone may not allow yet. */
export async function askForReminderPermissions(): Promise<void> {
  if (!(await areAppPermissionsGranted())) await pushScreenRoute("RequiredPermissionsScreen");
}
