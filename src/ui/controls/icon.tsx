import type { CSSProperties } from "react";
import { firstIcons } from "./first_icons";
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
      <use href={iconAddress(name)} />
    </svg>
  );
}

const iconAddress = (name: IconName): string =>
  `${firstIcons.has(name) ? import.meta.env.FIRST_ICONS_URL : import.meta.env.ICONS_URL}#${name}`;

/** Has the icons of all screens read while nobody waits for one. */
export function loadIcons(): void {
  const reader = document.createElementNS("http://www.w3.org/2000/svg", "svg");
  reader.style.display = "none";
  reader.append(document.createElementNS(reader.namespaceURI, "use"));
  reader.firstElementChild!.setAttribute("href", iconAddress("add"));
  document.body.append(reader);
}
