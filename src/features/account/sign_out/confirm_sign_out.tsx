import { createRequestFailureFromException } from "../../../core/api/api_error";
import { signOut } from "../../../core/session/sign_out";
import { text } from "../../../l10n/texts";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showErrorDialog } from "../../../ui/feedback/error_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { isAzanEnabled } from "../../azan";

/** Asks the user and then signs him out, on the screen where he is. */
export function confirmSignOut(): void {
  showAppDialog((dialog) => (
    <ConfirmDialog
      scheme="red"
      icon="logout"
      iconSize={55}
      title={text("logOut")}
      onConfirm={() => {
        dialog.close();
        signOut().catch((error) => showErrorDialog(createRequestFailureFromException(error).message));
      }}
    >
      {text("logout_confirmation")} {text("logout_keeps_data")}
      {isAzanEnabled() && ` ${text("logout_stops_azan")}`}
    </ConfirmDialog>
  ));
}
