import { text } from "../../l10n/texts";
import { PermissionsPage } from "../../ui/settings/permissions_page";

/** Asks for what reminders need. */
export const RequiredPermissionsScreen = () => (
  <PermissionsPage description={text("permissions_page_description")} />
);
