import { parseSecureAddress } from "../../core/links/parse_secure_address";
import { text } from "../../l10n/texts";
import { openPage } from "../../platform/links/open_link";
import { ConfirmDialog } from "./confirm_dialog";
import { showAppDialog } from "./show_dialog";

/**
 * Opens a page on which something is paid or installed: over https, or from the service itself. Any other address
 * gives false. A browser opens windows only shortly after a tap, so that where requests took longer, the button of
 * a dialog opens the page.
 */
export function openSecureLink(address: string | undefined, openLabel = text("open")): boolean {
  const url = parseSecureAddress(address);
  if (!url) return false;
  if (navigator.userActivation?.isActive ?? true) {
    openPage(url.href);
    return true;
  }
  const dialog = showAppDialog(() => (
    <ConfirmDialog
      icon="internet"
      title={url.hostname}
      titleSize={15}
      singleButton
      confirmLabel={openLabel}
      onConfirm={() => {
        openPage(url.href);
        dialog.close();
      }}
    >
      ادامهٔ کار در صفحه‌ای بیرون از برنامه است.
    </ConfirmDialog>
  ));
  return true;
}
