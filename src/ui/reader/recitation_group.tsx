import type { ReactNode } from "react";
import { Heading } from "../controls/heading";
import styles from "./recitation_group.module.css";

interface RecitationGroupProps {
  title: string;
  /** `RecitationChoiceRow`s. */
  children: ReactNode;
}

/** Those who recite something, under its name. Stands in a sheet. */
export const RecitationGroup = ({ title, children }: RecitationGroupProps) => (
  <section className={styles.group}>
    <Heading icon="folder" as="h3" padding="12px 0 5px">
      {title}
    </Heading>
    {children}
  </section>
);
