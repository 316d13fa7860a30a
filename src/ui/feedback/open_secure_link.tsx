import { parseSecureAddress } from "../../core/links/parse_secure_address";
import { text } from "../../l10n/texts";
import { openPageIfAllowed, openPageOrLeave } from "../../platform/links/open_link";
import { ConfirmDialog } from "./confirm_dialog";
import { showAppDialog } from "./show_dialog";

/**
 * Opens a page on which something is paid or installed: over https, or from the service itself. Any other address
 * gives false. A browser opens windows only shortly after a tap, and Safari not even then once a request lies between:
 * the button of a dialog opens the page instead, unless the user goes back.
 */
export function openSecureLink(address: string | undefined, openLabel = text("open")): boolean {
  const url = parseSecureAddress(address);
  if (!url) return false;
  if ((navigator.userActivation?.isActive ?? true) && openPageIfAllowed(url)) return true;
  const dialog = showAppDialog(() => (
    <ConfirmDialog
      icon="internet"
      title={url.hostname}
      titleSize={15}
      singleButton
      confirmLabel={openLabel}
      onConfirm={() => {
        if (openPageOrLeave(url)) dialog.close();
      }}
    >
      ادامهٔ کار در صفحه‌ای بیرون از برنامه است.
    </ConfirmDialog>
  ));
  return true;
}
