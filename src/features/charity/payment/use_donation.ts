import { text } from "../../../l10n/texts";
import { openSecureLink } from "../../../ui/feedback/open_secure_link";
import { showToastMessage } from "../../../ui/feedback/toast";
import { useRequestDialogs } from "../../../ui/feedback/use_request_dialogs";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { DonationHolder } from "./donation_holder";

/** The holder of a donation, its state, and what its button does: it opens the payment page. */
export function useDonation(rialsInUnit?: number) {
  const holder = useHolder(() => new DonationHolder(rialsInUnit));
  const state = useHolderState(holder);
  useRequestDialogs(state.payment);
  const pay = async () => {
    const page = await holder.pay();
    if (page !== undefined && !openSecureLink(page, text("online_payment")))
      showToastMessage(text("invalid_link"), 3000);
  };
  return { holder, state, pay };
}
