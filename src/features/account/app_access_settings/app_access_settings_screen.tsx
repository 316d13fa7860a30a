import { text } from "../../../l10n/texts";
import { PermissionsPage } from "../../../ui/settings/permissions_page";

/** Asks for what the azan needs. */
export const AppAccessSettingsScreen = () => (
  <PermissionsPage description={text("dear_user_notice")} isNeeded />
);
