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
  const shapes = firstIconShapes[name];
  return (
    <svg
      className={turning.has(name) ? `${styles.icon} ${styles.turning}` : styles.icon}
      style={style}
      viewBox={shapes && "0 0 24 24"}
      fill="none"
      role={label ? "img" : undefined}
      aria-label={label}
      aria-hidden={!label}
    >
      {shapes ? (
        // biome-ignore lint/security/noDangerouslySetInnerHtml: the build takes them from the icons' own files.
        <g dangerouslySetInnerHTML={{ __html: shapes }} />
      ) : (
        <use href={addressOf(name)} />
      )}
    </svg>
  );
}

/** The main page begins with these, so they come along with the code. */
const firstIconShapes: Partial<Record<IconName, string>> = import.meta.env.FIRST_ICONS;

const addressOf = (name: IconName): string => `${import.meta.env.ICONS_URL}#${name}`;

/** Has the icons of all screens read while nobody waits for one. */
export function loadIcons(): void {
  const reader = document.createElementNS("http://www.w3.org/2000/svg", "svg");
  reader.style.display = "none";
  reader.append(document.createElementNS(reader.namespaceURI, "use"));
  reader.firstElementChild!.setAttribute("href", addressOf("add"));
  document.body.append(reader);
}
