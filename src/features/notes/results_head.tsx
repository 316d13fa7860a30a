import { text } from "../../l10n/texts";
import { EmptyView } from "../../ui/feedback/empty_view";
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

export const NoResults = ({ wanted }: { wanted: string }) => (
  <div className={styles.none}>
    <ResultsHead wanted={wanted} count={0} />
    <EmptyView message={text("noResultFound")} />
  </div>
);
