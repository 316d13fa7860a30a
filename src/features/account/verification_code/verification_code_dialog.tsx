import { text } from "../../../l10n/texts";
import { Text } from "../../../ui/controls/text";
import { TitledDialog } from "../../../ui/feedback/titled_dialog";
import { useRequestDialogs } from "../../../ui/feedback/use_request_dialogs";
import { useRoute } from "../../../ui/screen/route_context";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { AccountRepository } from "../account_repository";
import { FormError } from "../login/form_error";
import type { Contact } from "../records/contact";
import { CodeCells } from "./code_cells";
import { CodeHolder } from "./code_holder";
import { ResendRow } from "./resend_row";

/** Takes the code that makes a new number or address the user's own. Closes with true when that is done. */
export function VerificationCodeDialog({ contact }: { contact: Contact }) {
  const dialog = useRoute<true>();
  const holder = useHolder(() => {
    const repository = new AccountRepository();
    return new CodeHolder({
      verifyCode: (code) => repository.confirmChange(contact, code),
      resendCode: () => repository.requestChangeCode(contact),
    });
  });
  const { code, error, verification } = useHolderState(holder);
  useRequestDialogs(verification);

  const closeIfRight = async (isRight: Promise<boolean>) => {
    if (await isRight) dialog.close(true);
  };

  return (
    <TitledDialog
      icon={null}
      title={text(contact.kind === "phone" ? "confirm_mobile" : "confirm_email")}
      actionLabel={text("confirm_send")}
      onAction={() => closeIfRight(holder.submitCode())}
      busy={verification.status === "loading"}
    >
      <Text>{text(contact.kind === "phone" ? "mobile_title" : "email_title")}</Text>
      <CodeCells code={code} onChange={(typed) => closeIfRight(holder.changeCode(typed))} />
      <FormError message={error} />
      <ResendRow holder={holder} labelKey="until_resend" sentKey="verification_code_sent" />
    </TitledDialog>
  );
}
