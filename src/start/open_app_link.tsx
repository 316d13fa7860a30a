import { parseAppLink } from "../core/links/parse_app_link";
import { appNavigator } from "../core/navigation/navigation";
import type { ScreenTarget } from "../core/navigation/navigator";
import { PaymentResultDialog } from "../features/payment_result";
import { showAppDialog } from "../ui/feedback/show_dialog";
import { openTarget } from "../ui/screen/open_target";

const receiptKey = "open_receipt";

/** The link of a payment whose tracking code was still open when the last page ended. */
export const findOpenReceipt = (): string | undefined => sessionStorage.getItem(receiptKey) ?? undefined;

/** Opens what a link from outside is about. Any other address opens nothing. */
export function openAppLink(address: string): void {
  const link = parseAppLink(address);
  if (link?.kind === "screens") link.targets.forEach(openOnce);
  if (link?.kind !== "payment") return;
  const { payment } = link;
  if (payment.kind === "course") {
    appNavigator().returnToFirstScreen();
    if (payment.succeeded) openTarget({ screen: "MyCourseScreen" });
  }
  // The tracking code is told nowhere else: neither a tap beside the dialog nor the end of the page may lose it.
  const dismissible = payment.trackingCode === undefined;
  const dialog = showAppDialog(() => <PaymentResultDialog {...payment} />, {
    outlivesScreen: true,
    dismissible,
  });
  if (dismissible) return;
  sessionStorage.setItem(receiptKey, address);
  void dialog.closed.then(() => {
    // A later payment may have its own.
    if (findOpenReceipt() === address) sessionStorage.removeItem(receiptKey);
  });
}

/** Whoever taps the same link again has before him what it opens. */
function openOnce(target: ScreenTarget): void {
  const { name, content } = appNavigator().topScreen!;
  const isOpen = name === target.screen && JSON.stringify(content) === JSON.stringify(target.values);
  if (!isOpen) openTarget(target);
}
