import { serviceRegistry } from "../../core/registry/service_registry";
import { text } from "../../l10n/texts";
import { CheckBox } from "../inputs/check_box";
import { Row } from "../lists/row";
import { useHolderState } from "../screen/use_holder";
import { ThemeController } from "../theme/theme_controller";

/** Switches between the light and the dark look, at once. */
export function NightModeRow() {
  const theme = serviceRegistry.get(ThemeController);
  const isDark = useHolderState(theme.kind) === "dark";
  return (
    <Row
      icon="dark_mode"
      title={text("nightMode")}
      trailing={<CheckBox checked={isDark} />}
      checked={isDark}
      onPress={() => theme.toggleThemeKind()}
    />
  );
}
