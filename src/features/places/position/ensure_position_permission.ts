import { text } from "../../../l10n/texts";
import { requestPositionPermission } from "../../../platform/position/position";
import { showToastMessage } from "../../../ui/feedback/toast";

/** Whether the app may know where the phone is. Asks the user where that is open, and says so when it may not. */
export async function ensurePositionPermission(): Promise<boolean> {
  const permission = await requestPositionPermission();
  if (permission === "granted") return true;
  showToastMessage(
    permission === "denied"
      ? `${text("reject_location")}\n${text("allow_again_in_browser")}`
      : "لطفا دسترسی مکان را فعال کنید.",
  );
  return false;
}
