import { text } from "../../l10n/texts";
import styles from "./results_head.module.css";

/** Above what was found: the text and how often it was. */
export const ResultsHead = ({ wanted, count }: { wanted: string; count: number }) => (
  <p className={styles.head}>
    <span className={styles.wanted}>
      {text("search_result")} : <strong>{wanted}</strong>
    </span>
    <strong className={styles.count}>{count}</strong>
  </p>
);
