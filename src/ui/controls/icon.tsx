import type { CSSProperties } from "react";
import styles from "./icon.module.css";
import type { IconName } from "./icon_sources";

export type { IconName };

interface IconProps {
  name: IconName;
  size?: number;
  /** The colour of the text around it when left out. */
  color?: string;
  /** What a screen reader says, for an icon that stands alone. */
  label?: string;
}

/** Drawn for reading from right to left; in English they point the other way by themselves. */
const turning: ReadonlySet<IconName> = new Set<IconName>([
  "arrow_left",
  "arrow_right",
  "back",
  "back_2",
  "exit",
  "left_arrow_outline",
  "logout",
  "outline_arrow_left",
  "replay",
  "send_ticket",
  "square_arrow_left_up",
]);

export function Icon({ name, size = 26, color, label }: IconProps) {
  const style: CSSProperties = { width: size, height: size, color };
  return (
    <svg
      className={turning.has(name) ? `${styles.icon} ${styles.turning}` : styles.icon}
      style={style}
      role={label ? "img" : undefined}
      aria-label={label}
      aria-hidden={!label}
    >
      <use href={`${import.meta.env.ICONS_URL}#${name}`} />
    </svg>
  );
}
