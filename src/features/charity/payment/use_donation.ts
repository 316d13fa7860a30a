import { text } from "../../../l10n/texts";
import { doubleTapEnd } from "../../../ui/controls/double_tap";
import { openSecureLink } from "../../../ui/feedback/open_secure_link";
import { showToastMessage } from "../../../ui/feedback/toast";
import { useRequestDialogs } from "../../../ui/feedback/use_request_dialogs";
import { scrollToFirstError } from "../../../ui/inputs/scroll_to_first_error";
import { useFields } from "../../../ui/inputs/use_fields";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { type Currency, DonationHolder } from "./donation_holder";

/** A donation: what its field and its button take. Both open the payment page. */
export function useDonation(currency: Currency, least?: number) {
  const holder = useHolder(() => new DonationHolder(currency, least));
  const { submission } = useHolderState(holder);
  const field = useFields(holder);
  useRequestDialogs(submission);
  const pay = async () => {
    const page = await holder.submit();
    if (page === undefined) {
      scrollToFirstError();
      return;
    }
    if (!openSecureLink(page, text("online_payment"))) showToastMessage(text("invalid_link"), 3000);
  };
  return {
    amount: { ...field("amount"), currency: holder.currency, onSubmit: pay },
    button: {
      label: text("online_payment"),
      busy: submission.status === "loading",
      // The second of two quick taps would open another payment.
      onPress: () => Promise.all([pay(), doubleTapEnd()]),
    },
  };
}
