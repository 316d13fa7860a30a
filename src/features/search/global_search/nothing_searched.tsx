import { useEffect } from "react";
import { Icon } from "../../../ui/controls/icon";
import { Text } from "../../../ui/controls/text";
import { SearchHistory } from "../../../ui/lists/search_history";
import type { SearchHistoryHolder } from "../../../ui/lists/search_history_holder";
import styles from "./nothing_searched.module.css";

interface NothingSearchedProps {
  history: SearchHistoryHolder;
  onChoose: (keyword: string) => void;
}

/** Stands in the place of the results before the first search: what can be done, and earlier searches. */
export function NothingSearched({ history, onChoose }: NothingSearchedProps) {
  useEffect(() => void history.show(""), [history]);
  return (
    <>
      <SearchHistory history={history} onChoose={onChoose} />
      <div className={styles.note}>
        <Icon name="search_2" size={50} color="var(--accent-teal)" />
        <Text size={14} weight={700} color="title">
          چیزی جستجو نکرده‌اید
        </Text>
        <Text align="center">برای جستجوی دقیق‌تر می‌توانید از فیلتر استفاده کنید.</Text>
      </div>
    </>
  );
}
