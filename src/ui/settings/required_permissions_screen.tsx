import { text } from "../../l10n/texts";
import { reminderPermissions } from "./granted_permissions";
import { PermissionsPage } from "./permissions_page";

/** Asks for what reminders need. */
export const RequiredPermissionsScreen = () => (
  <PermissionsPage description={text("permissions_page_description")} required={reminderPermissions} />
);
