import type { ReactNode } from "react";
import { Icon, type IconName } from "../controls/icon";
import { markLatin } from "../controls/mark_latin";
import { Pressable } from "../controls/pressable";
import styles from "./row.module.css";

interface RowProps {
  title: string;
  /** A second, quiet line. */
  note?: string;
  icon?: IconName;
  iconColor?: string;
  /** Stands in the icon's place. */
  leading?: ReactNode;
  /** Stands at the end: a count, a badge, a `CheckBox` without `onChange`. */
  trailing?: ReactNode;
  /** Whether an arrow shows that the row leads on; it does when there is nothing else at the end. */
  arrow?: boolean;
  /** Without it and a long press, the row takes no taps. */
  onPress?: () => unknown;
  onLongPress?: () => void;
  /** Makes a switch of the row, for a `CheckBox` at its end. */
  checked?: boolean;
  /** For a tap that opens and closes what stands under the row. */
  expanded?: boolean;
  /** As in CSS. */
  padding?: string;
  radius?: number;
  background?: string;
}

/** A card as wide as the list that says one thing and leads to it. */
export function Row({
  title,
  note,
  icon,
  iconColor = "var(--icon-grey)",
  leading = icon && <Icon name={icon} size={24} color={iconColor} />,
  trailing,
  arrow = trailing === undefined,
  onPress,
  onLongPress,
  checked,
  expanded,
  padding = "27px 22px",
  radius = 20,
  background = "var(--card-surface)",
}: RowProps) {
  const content = (
    <>
      {leading}
      <span className={styles.texts}>
        <span className={styles.title}>{markLatin(title)}</span>
        {note && <span className={styles.note}>{markLatin(note)}</span>}
      </span>
      <span className={styles.trailing}>
        {typeof trailing === "string" ? <span className={styles.end}>{trailing}</span> : trailing}
        {arrow && <Icon name="arrow_left" size={14} color="var(--icon-grey)" />}
      </span>
    </>
  );
  if (!onPress && !onLongPress) {
    return (
      <div className={styles.row} style={{ padding, borderRadius: radius, background }}>
        {content}
      </div>
    );
  }
  return (
    <Pressable
      className={styles.row}
      style={{ padding }}
      radius={radius}
      background={background}
      role={checked !== undefined ? "switch" : undefined}
      aria-checked={checked}
      aria-expanded={expanded}
      onPress={onPress}
      onLongPress={onLongPress}
    >
      {content}
    </Pressable>
  );
}
