import { sendCovered } from "../../../ui/feedback/send_covered";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { AccountRepository } from "../account_repository";
import type { Contact } from "../records/contact";
import { VerificationCodeDialog } from "./verification_code_dialog";

/** Sends a code to a new number or address of the user and asks him for it. Gives whether it was right. */
export async function confirmNewContact(contact: Contact): Promise<boolean> {
  const sent = await sendCovered(() => new AccountRepository().requestChangeCode(contact), {
    allowBack: true,
  });
  if (!sent) return false;
  const isRight = await showAppDialog<true>(() => <VerificationCodeDialog contact={contact} />).closed;
  return isRight === true;
}
