import type { ReactNode } from "react";
import styles from "./section_header.module.css";

interface SectionHeaderProps {
  title?: string;
  /** The address of a picture. */
  iconUrl?: string;
  trailing?: ReactNode;
  /** As in CSS. */
  padding?: string;
}

/** The heading of a part of the main page. */
export function SectionHeader({ title, iconUrl, trailing, padding }: SectionHeaderProps) {
  if (!title && !iconUrl && !trailing) return null;
  return (
    <div className={styles.header} style={{ padding }}>
      {iconUrl && (
        <img
          key={iconUrl}
          className={styles.icon}
          src={iconUrl}
          alt=""
          width={28}
          height={28}
          onLoad={(event) => event.currentTarget.classList.add(styles.loaded!)}
          onError={(event) => {
            event.currentTarget.hidden = true;
          }}
        />
      )}
      {title && <h2 className={styles.title}>{title}</h2>}
      <div className={styles.trailing}>{trailing}</div>
    </div>
  );
}
