import { type TextKey, text } from "../../l10n/texts";
import { EmptyView } from "../../ui/feedback/empty_view";
import { LoadedView } from "../../ui/feedback/loaded_view";
import { useLiveRows } from "./data/use_live_rows";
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

interface NoResultsProps {
  wanted: string;
  /** What else may hold the words, by the names of its sections. */
  others: readonly (readonly [name: TextKey, search: (words: string) => Promise<readonly unknown[]>])[];
}

export function NoResults({ wanted, others }: NoResultsProps) {
  const elsewhere = useLiveRows(async () => {
    const found = await Promise.all(others.map(([, search]) => search(wanted)));
    return others.filter((_, place) => found[place]!.length > 0).map(([name]) => text(name));
  });
  return (
    <div className={styles.none}>
      <ResultsHead wanted={wanted} count={0} />
      <LoadedView holder={elsewhere} placeholder={null}>
        {(sections) => <EmptyView message={text("noResultFound")} elsewhere={sections} />}
      </LoadedView>
    </div>
  );
}
