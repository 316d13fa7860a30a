import type { LinkTarget } from "../../core/links/parse_app_link";
import { appNavigator } from "../../core/navigation/navigation";
import { text } from "../../l10n/texts";
import { showToastMessage } from "../feedback/toast";

/** Opens the screen that a link, a notification or a menu entry names, or says that it is still being built. */
export function openTarget({ screen, values }: LinkTarget): void {
  if (!appNavigator().openScreenNamed(screen, values)) showToastMessage(text("under_design"), 3000);
}
