import type { Route } from "../../core/navigation/navigator";
import { text } from "../../l10n/texts";
import { ConfirmDialog } from "./confirm_dialog";
import { showAppDialog } from "./show_dialog";

/** Says that the user's identity has to be known first. `onConfirm` gets the dialog and closes it. */
export function showIdentityDialog(onConfirm: (dialog: Route<void>) => unknown): Route<void> {
  return showAppDialog<void>((dialog) => (
    <ConfirmDialog
      title={text("auth_required")}
      icon="warranty"
      singleButton
      confirmLabel={text("identity_verification_course")}
      onConfirm={() => onConfirm(dialog)}
    >
      {text("auth_required_description")}
    </ConfirmDialog>
  ));
}
