import { pushScreenRoute } from "../../core/navigation/navigation";
import { text } from "../../l10n/texts";
import { showToastMessage } from "../../ui/feedback/toast";
import { areAppPermissionsGranted } from "../../ui/settings/granted_permissions";

/** Leads the user through what the phone needs to ring. False when he turns back there. */
export async function askForPermissions(): Promise<boolean> {
  if (await areAppPermissionsGranted()) return true;
  if (await pushScreenRoute("RequiredPermissionsScreen")) return true;
  showToastMessage(text("reminder_permission_not_allowed"));
  return false;
}
