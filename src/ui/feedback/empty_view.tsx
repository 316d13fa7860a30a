import { Icon, type IconName } from "../controls/icon";
import styles from "./empty_view.module.css";

interface EmptyViewProps {
  message: string;
  /** null for the text alone. */
  icon?: IconName | null;
  iconSize?: number;
  iconColor?: string;
}

/** Stands in the middle of a page or a list that has nothing to show. */
export function EmptyView({
  message,
  icon = "folder",
  iconSize = 50,
  iconColor = "var(--page-ink, var(--accent-teal))",
}: EmptyViewProps) {
  return (
    <div className={styles.view}>
      {icon && <Icon name={icon} size={iconSize} color={iconColor} />}
      <p className={styles.message}>{message}</p>
    </div>
  );
}
