import { serviceRegistry } from "../../core/registry/service_registry";
import { text } from "../../l10n/texts";
import { useHolderState } from "../screen/use_holder";
import { ThemeController } from "../theme/theme_controller";
import { Banner } from "./banner";
import styles from "./drawer_banner.module.css";
import { Icon } from "./icon";
import { Pressable } from "./pressable";

/** The head of the side menu. A change of look closes the menu, so that the app is seen in it. */
export function DrawerBanner({ onClose, themeToggle }: { onClose: () => void; themeToggle?: boolean }) {
  const theme = serviceRegistry.get(ThemeController);
  const kind = useHolderState(theme.kind);
  const changeLook = () => {
    theme.toggleThemeKind();
    setTimeout(onClose, 90);
  };
  return (
    <Banner colors={["#1dade1", "#1bbbc9"]} tint="#02d2d2">
      <div className={styles.buttons}>
        <Pressable className={styles.button} splash="white" aria-label={text("close")} onPress={onClose}>
          <Icon name="close" size={24} color="white" />
        </Pressable>
        {themeToggle && (
          <Pressable
            className={styles.button}
            splash="white"
            aria-label={text("nightMode")}
            aria-pressed={kind === "dark"}
            onPress={changeLook}
          >
            <Icon name={kind === "dark" ? "icon_moon" : "icon_sun"} size={30} color="white" />
          </Pressable>
        )}
      </div>
    </Banner>
  );
}
