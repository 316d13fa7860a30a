import { Icon, type IconName } from "../../../ui/controls/icon";
import { Spinner } from "../../../ui/controls/spinner";
import styles from "./pin_badge.module.css";

interface PinBadgeProps {
  icon: IconName;
  iconSize?: number;
  color: string;
  /** Turns while the app is being pinned or unpinned. */
  busy?: boolean;
}

/** On the corner of an app's icon: what a tap does to its pin. */
export function PinBadge({ icon, iconSize = 14, color, busy }: PinBadgeProps) {
  return (
    <span className={styles.badge} style={{ background: busy ? "#964bfe" : color }}>
      {busy ? (
        <Spinner size={10} strokeWidth={2} color="white" />
      ) : (
        <Icon name={icon} size={iconSize} color="white" />
      )}
    </span>
  );
}
