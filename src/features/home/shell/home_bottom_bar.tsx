import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { text } from "../../../l10n/first_texts";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { useHolderState } from "../../../ui/screen/use_holder";
import styles from "./home_bottom_bar.module.css";
import type { HomeTab } from "./home_shell_holder";

interface TabItem {
  readonly tab: HomeTab;
  readonly icon: IconName;
  readonly label: string;
  readonly disabled?: boolean;
}

interface HomeBottomBarProps {
  selected: HomeTab;
  onSelect: (tab: HomeTab) => void;
}

/** The tabs of the main page. Only the selected one shows its name. */
export function HomeBottomBar({ selected, onSelect }: HomeBottomBarProps) {
  const signedIn = useHolderState(signedInNotifier);
  const items: readonly TabItem[] = [
    { tab: "home", icon: "home", label: "صفحه اصلی" },
    { tab: "content", icon: "search_2", label: "ذره‌بین" },
    { tab: "favorites", icon: "favorite", label: text("favorites"), disabled: !signedIn },
    { tab: "profile", icon: "profile", label: text("profile") },
  ];
  return (
    <nav className={styles.bar}>
      {items.map(({ tab, icon, label, disabled }) => (
        <Pressable
          key={tab}
          className={styles.item}
          radius={20}
          aria-label={label}
          aria-current={tab === selected ? "page" : undefined}
          disabled={disabled}
          onPress={() => onSelect(tab)}
        >
          <Icon name={icon} size={25} />
          <span className={styles.label}>
            <span>{label}</span>
          </span>
        </Pressable>
      ))}
    </nav>
  );
}
