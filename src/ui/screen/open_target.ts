import { appNavigator } from "../../core/navigation/navigation";
import type { ScreenTarget } from "../../core/navigation/navigator";

/** Opens the screen that a link, a notification or a menu entry leads to. */
export const openTarget = (target: ScreenTarget): void => appNavigator().openTarget(target);
