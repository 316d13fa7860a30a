import styles from "./block_title.module.css";

/** Stands above the pictures, sounds or videos of a text. */
export const BlockTitle = ({ children }: { children: string | undefined }) =>
  children?.trim() ? <p className={styles.title}>{children}</p> : null;
