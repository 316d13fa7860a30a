import type { ReactNode } from "react";
import { Icon } from "../controls/icon";
import styles from "./recitation_group.module.css";

interface RecitationGroupProps {
  title: string;
  /** `RecitationChoiceRow`s. */
  children: ReactNode;
}

/** Those who recite something, under its name. Stands in a sheet. */
export const RecitationGroup = ({ title, children }: RecitationGroupProps) => (
  <section className={styles.group}>
    <h3 className={styles.heading}>
      <Icon name="folder" size={20} color="var(--accent-teal)" />
      {title}
    </h3>
    {children}
  </section>
);
