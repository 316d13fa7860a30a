import type { LinkTarget } from "../../core/links/parse_app_link";
import { appNavigator } from "../../core/navigation/navigation";

/** Opens the screen that a link, a notification or a menu entry leads to. */
export function openTarget({ screen, values }: LinkTarget): void {
  appNavigator().openScreenNamed(screen, values);
}
