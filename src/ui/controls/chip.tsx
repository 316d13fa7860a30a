import type { ReactNode } from "react";
import styles from "./chip.module.css";
import { Icon, type IconName } from "./icon";
import { Pressable } from "./pressable";

interface ChipProps {
  children: ReactNode;
  selected?: boolean;
  onPress?: () => unknown;
  icon?: IconName;
  iconSize?: number;
  /** Stands at the end, such as a `Badge`. */
  trailing?: ReactNode;
  /**
   * folder: a step of a path, small and without a fill;
   * filter: an option of a search;
   * card: a tile in the card colour with a teal edge when selected.
   */
  kind?: "folder" | "filter" | "card";
  /** A smaller filter with a dot in place of its icon. */
  compact?: boolean;
}

/** A small option that is selected or not. */
export function Chip({
  children,
  selected = false,
  onPress,
  icon,
  iconSize,
  trailing,
  kind = "card",
  compact,
}: ChipProps) {
  const className = [styles.chip, styles[kind], compact && styles.compact].filter(Boolean).join(" ");
  return (
    <Pressable className={className} aria-pressed={selected} onPress={onPress}>
      {icon && !compact && <Icon name={icon} size={iconSize ?? (kind === "folder" ? 16 : 20)} />}
      <span className={styles.label}>{children}</span>
      {trailing}
    </Pressable>
  );
}
