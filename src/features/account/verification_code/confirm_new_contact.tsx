import { createRequestFailureFromException } from "../../../core/api/api_error";
import { showLoadingDialog } from "../../../ui/feedback/loading_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { showRequestFailure } from "../../../ui/feedback/show_request_failure";
import { AccountRepository } from "../account_repository";
import type { Contact } from "../records/contact";
import { VerificationCodeDialog } from "./verification_code_dialog";

/** Sends a code to a new number or address of the user and asks him for it. Gives whether it was right. */
export async function confirmNewContact(contact: Contact): Promise<boolean> {
  const loading = showLoadingDialog();
  const failure = await new AccountRepository()
    .requestChangeCode(contact)
    .then(() => undefined, createRequestFailureFromException);
  const wasLeft = !loading.isOpen;
  loading.close();
  if (wasLeft) return false;
  if (failure) {
    showRequestFailure(failure);
    return false;
  }
  const isRight = await showAppDialog<true>(() => <VerificationCodeDialog contact={contact} />).closed;
  return isRight === true;
}
