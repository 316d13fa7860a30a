import type { Route } from "../../core/navigation/navigator";
import { text } from "../../l10n/texts";
import { ConfirmDialog } from "./confirm_dialog";
import { showAppDialog } from "./show_dialog";

interface DeleteQuestion {
  title: string;
  message: string;
  /** Gets the dialog, which it closes when all went well. */
  onConfirm: (dialog: Route<void>) => unknown;
}

/** Asks before something is deleted. */
export function showDeleteDialog({ title, message, onConfirm }: DeleteQuestion): Route<void> {
  return showAppDialog<void>((dialog) => (
    <ConfirmDialog
      title={title}
      icon="delete"
      iconColor="var(--error-red)"
      scheme="red"
      confirmLabel={text("yes_remove")}
      onConfirm={() => onConfirm(dialog)}
    >
      {message}
    </ConfirmDialog>
  ));
}
