import type { Route } from "../../core/navigation/navigator";
import { text } from "../../l10n/first_texts";
import { Text } from "../controls/text";
import { ConfirmDialog } from "./confirm_dialog";
import { openSignInScreen } from "./open_sign_in_screen";
import { showAppDialog } from "./show_dialog";

/** Says that a feature is for signed-in users and leads to the sign-in. */
export function showSignInDialog(): Route<void> {
  return showAppDialog<void>((dialog) => (
    <ConfirmDialog
      title={text("no_access")}
      icon="profile_2"
      iconSize={80}
      iconColor="#ff5252"
      confirmLabel={text("enter")}
      onConfirm={() => {
        dialog.close();
        void openSignInScreen();
      }}
    >
      <Text color="secondary">{text("open_account")}</Text>
    </ConfirmDialog>
  ));
}
