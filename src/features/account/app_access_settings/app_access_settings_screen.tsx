import { text } from "../../../l10n/texts";
import { azanPermissions } from "../../../ui/settings/granted_permissions";
import { PermissionsPage } from "../../../ui/settings/permissions_page";

/** Asks for what the azan needs. */
export const AppAccessSettingsScreen = () => (
  <PermissionsPage description={text("dear_user_notice")} required={azanPermissions} needsAll />
);
