import type { ReactNode } from "react";
import styles from "./list_page.module.css";

interface ListPageProps {
  head: ReactNode;
  /** The list, as high as the rest of the screen. */
  children: ReactNode;
}

/** The content of a screen whose list scrolls under its own head. */
export const ListPage = ({ head, children }: ListPageProps) => (
  <div className={styles.page}>
    <div className={styles.head}>{head}</div>
    <div className={styles.list}>{children}</div>
  </div>
);
