import type { Route } from "../../core/navigation/navigator";
import { text } from "../../l10n/texts";
import { Text } from "../controls/text";
import { ConfirmDialog } from "./confirm_dialog";
import { showAppDialog } from "./show_dialog";

interface DeleteQuestion {
  title: string;
  /** What the user has called it: the list may have moved under his finger. */
  name?: string;
  message: string;
  /** Where the usual "cancel" could be taken for what he asks for, such as to withdraw. */
  cancelLabel?: string;
  /** Gets the dialog, which it closes when all went well. */
  onConfirm: (dialog: Route<void>) => unknown;
}

/** Asks before something is deleted. */
export function showDeleteDialog({ name, message, onConfirm, ...labels }: DeleteQuestion): Route<void> {
  return showAppDialog<void>((dialog) => (
    <ConfirmDialog
      {...labels}
      icon="delete"
      iconColor="var(--error-red)"
      scheme="red"
      confirmLabel={text("yes_remove")}
      onConfirm={() => onConfirm(dialog)}
    >
      {name && (
        <Text size={14} weight={700} color="title" lines={2}>
          {name}
        </Text>
      )}
      {message}
    </ConfirmDialog>
  ));
}
