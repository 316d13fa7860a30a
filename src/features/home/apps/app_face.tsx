import type { ReactNode } from "react";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { markLatin } from "../../../ui/controls/mark_latin";
import { useHolderState } from "../../../ui/screen/use_holder";
import { ThemeController } from "../../../ui/theme/theme_controller";
import type { HomeApp } from "../records/home_app";
import styles from "./app_face.module.css";
import { AppIcon } from "./app_icon";
import { expectHomeApp } from "./open_home_app";

interface AppFaceProps {
  app: HomeApp;
  iconSize: number;
  /** Without the card behind the icon, where it stands on one already. */
  flat?: boolean;
  /** Stands on the corner of the icon. */
  badge?: ReactNode;
}

/** An app's icon with its name under it, as wide as its place. What it stands in takes the taps. */
export function AppFace({ app, iconSize, flat, badge }: AppFaceProps) {
  const look = useHolderState(serviceRegistry.get(ThemeController).kind);
  const icon = (flat && app.pinIcon) || (look === "dark" && app.darkIcon) || app.icon;
  return (
    <span className={styles.face} onPointerDown={() => expectHomeApp(app)}>
      <span className={styles.box} data-flat={flat || undefined} data-yields>
        <AppIcon src={icon} size={iconSize} colors={app.colors} />
        {badge && <span className={styles.badge}>{badge}</span>}
      </span>
      <span className={styles.title}>{markLatin(app.title)}</span>
    </span>
  );
}
