import type { ReactNode } from "react";
import { text } from "../../l10n/texts";
import { EmptyView } from "../../ui/feedback/empty_view";
import { ListPage } from "../../ui/lists/list_page";
import styles from "./results.module.css";

interface ResultsProps {
  wanted: string;
  count: number;
  children: ReactNode;
}

/** What was found, under the text and how often it was, which stay in view. */
export const Results = ({ wanted, count, children }: ResultsProps) => (
  <ListPage
    head={
      <p className={styles.head}>
        <span className={styles.wanted}>
          {text("search_result")} : <strong>{wanted}</strong>
        </span>
        <strong className={styles.count}>{count}</strong>
      </p>
    }
  >
    {count > 0 ? children : <EmptyView message={text("noResultFound")} />}
  </ListPage>
);
