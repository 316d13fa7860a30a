import type { SettingsStore } from "../core/settings/settings_store";
import type { ThemeController } from "../ui/theme/theme_controller";

const themeModeKey = "theme_mode";
/** The stored numbers; 2 once meant the device's own look, which starts light. */
const modes = { light: 0, dark: 1 };

/** Shows the stored look and stores each new one, also where `look.js` finds it before the first picture. */
export function keepThemeMode(controller: ThemeController, settings: SettingsStore): ThemeController {
  controller.setThemeKind(settings.readNumber(themeModeKey) === modes.dark ? "dark" : "light");
  const store = () => {
    const kind = controller.kind.value;
    localStorage.setItem("look", kind);
    void settings.write(themeModeKey, modes[kind]);
  };
  controller.kind.subscribe(store);
  return controller;
}
