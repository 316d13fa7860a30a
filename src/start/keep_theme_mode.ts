import type { SettingsStore } from "../core/settings/settings_store";
import { toastFailure } from "../ui/feedback/show_request_failure";
import type { ThemeController } from "../ui/theme/theme_controller";

const themeModeKey = "theme_mode";
/** The stored numbers; 2 once meant the device's own look, which starts light. */
const modes = { light: 0, dark: 1 };

/**
 * Shows the stored look, also when another window changes it, and stores each new one, also where the page
 * finds it before its first picture.
 */
export function keepThemeMode(controller: ThemeController, settings: SettingsStore): ThemeController {
  const show = () =>
    controller.setThemeKind(settings.readNumber(themeModeKey) === modes.dark ? "dark" : "light");
  show();
  settings.onChangedElsewhere(themeModeKey, show);
  const store = () => {
    const kind = controller.kind.value;
    // Android's views, in which other apps show a link, may have none.
    globalThis.localStorage?.setItem("look", kind);
    if (settings.readNumber(themeModeKey) === modes[kind]) return;
    settings.write(themeModeKey, modes[kind]).catch(toastFailure);
  };
  controller.kind.subscribe(store);
  return controller;
}
