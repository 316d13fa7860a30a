import styles from "./waiting_dots.module.css";

/** Stands in a line of text for a word that is still being asked for. */
export function WaitingDots() {
  return (
    <span className={styles.dots}>
      <i />
      <i />
      <i />
    </span>
  );
}
