import { appVersionInfo } from "../../../core/build_settings";
import { text } from "../../../l10n/texts";
import { Badge } from "../../../ui/controls/badge";
import { DrawerBanner } from "../../../ui/controls/drawer_banner";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import styles from "./side_drawer.module.css";

interface SideDrawerEntry {
  readonly title: string;
  /** Entries without an icon belong to the one above them. */
  readonly icon?: IconName;
  readonly badgeCount?: number;
  readonly onSelect: () => unknown;
}

export interface SideDrawerMenu {
  readonly entries: readonly SideDrawerEntry[];
  /** For the app's own menu: the look can be changed in it, and it tells the version. */
  readonly isMain?: boolean;
  /** Offers to sign out. */
  readonly onSignOut?: () => unknown;
}

interface SideDrawerProps {
  menu: SideDrawerMenu;
  onClose: () => void;
}

/** What a side menu holds. Whatever is tapped closes it first. */
export function SideDrawer({ menu: { entries, isMain, onSignOut }, onClose }: SideDrawerProps) {
  const run = (action: () => unknown) => () => {
    onClose();
    return action();
  };
  return (
    <div className={styles.drawer} role="dialog" aria-modal="true" aria-label="منو" tabIndex={-1}>
      <DrawerBanner onClose={onClose} themeToggle={isMain} />
      <nav className={styles.entries}>
        {entries.map(({ title, icon, badgeCount = 0, onSelect }) => (
          <Pressable
            key={title}
            className={icon ? styles.entry : `${styles.entry} ${styles.subEntry}`}
            radius={10}
            onPress={run(onSelect)}
          >
            {icon ? <Icon name={icon} size={20} color="var(--icon-grey)" /> : <span className={styles.dot} />}
            {title}
            <Badge count={badgeCount} />
          </Pressable>
        ))}
      </nav>
      {import.meta.env.DEV && <p className={styles.development}>DEVELOP VERSION</p>}
      {isMain && <p className={styles.version}>{text("version", appVersionInfo.name)}</p>}
      {onSignOut && (
        <Pressable className={styles.signOut} onPress={run(onSignOut)}>
          {text("logOut")}
          <Icon name="back_2" size={20} />
        </Pressable>
      )}
    </div>
  );
}
