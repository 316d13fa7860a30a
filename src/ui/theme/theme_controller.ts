import { Notifier } from "../../core/state/notifier";
import { colorSystemBar } from "./color_system_bar";

/** The app's two looks. */
export type ThemeKind = "light" | "dark";

/** The look that is shown. Colours change with the page's `data-look` alone, without a redraw. */
export class ThemeController {
  readonly kind = new Notifier<ThemeKind>("light");

  /** Shows a look; `main` keeps the choice in the settings by listening to `kind`. */
  setThemeKind(kind: ThemeKind): void {
    document.documentElement.dataset.look = kind;
    this.kind.value = kind;
    colorSystemBar();
  }

  toggleThemeKind(): void {
    this.setThemeKind(this.kind.value === "dark" ? "light" : "dark");
  }
}
