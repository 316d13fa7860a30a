import type { ReactNode } from "react";
import styles from "./heading.module.css";
import { Icon, type IconName } from "./icon";
import { markLatin } from "./mark_latin";

interface HeadingProps {
  icon: IconName;
  size?: number;
  /** Space around it, as in CSS. */
  padding?: string;
  as?: "h2" | "h3";
  children: ReactNode;
}

/** The title of a sheet, a card or a part of a page, behind its icon. */
export const Heading = ({ icon, size = 14, padding, as: Element = "h2", children }: HeadingProps) => (
  <Element className={styles.heading} style={{ padding, fontSize: size }}>
    <Icon name={icon} size={22} color="var(--accent-teal)" />
    {markLatin(children)}
  </Element>
);
