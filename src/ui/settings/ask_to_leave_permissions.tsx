import { text } from "../../l10n/texts";
import { Text } from "../controls/text";
import { ConfirmDialog } from "../feedback/confirm_dialog";
import { showAppDialog } from "../feedback/show_dialog";

/** Asks a user who leaves a page of permissions with some of them missing. True when he goes on without them. */
export const askToLeavePermissions = (): Promise<true | undefined> =>
  showAppDialog<true>((dialog) => (
    <ConfirmDialog
      scheme="red"
      icon="error"
      title={text("deny_permissions")}
      confirmLabel={text("yes")}
      cancelLabel={text("no")}
      onConfirm={() => dialog.close(true)}
    >
      <Text color="muted" align="center">
        {text("permissions_notice")}
      </Text>
    </ConfirmDialog>
  )).closed;
