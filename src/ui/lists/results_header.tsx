import { text } from "../../l10n/texts";
import styles from "./results_header.module.css";

interface ResultsHeaderProps {
  /** What was searched for. */
  words: string;
  /** Left out as long as more may come. */
  count?: number;
}

/** Stands above the results of a search. */
export const ResultsHeader = ({ words, count }: ResultsHeaderProps) => (
  <div className={styles.header}>
    <p className={styles.words}>
      {`${text("search_for_word")}: `}
      <strong>{words}</strong>
    </p>
    {count !== undefined && <span className={styles.count}>{`${count} ${text("search_count")}`}</span>}
  </div>
);
