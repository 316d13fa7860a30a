import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { IconButton } from "../../../ui/controls/icon_button";
import { Pressable } from "../../../ui/controls/pressable";
import { RemovableRows } from "../../../ui/lists/removable_rows";
import { useHolderState } from "../../../ui/screen/use_holder";
import styles from "./search_history.module.css";
import type { SearchHistoryHolder } from "./search_history_holder";

interface SearchHistoryProps {
  history: SearchHistoryHolder;
  onChoose: (keyword: string) => void;
}

/** What the user has searched for before. */
export function SearchHistory({ history, onChoose }: SearchHistoryProps) {
  const entries = useHolderState(history);
  if (entries.length === 0) return null;
  return (
    <section className={styles.history}>
      <RemovableRows count={entries.length}>
        <ul>
          {entries.map((entry) => (
            <li key={entry.id} className={styles.entry}>
              <Pressable className={styles.keyword} radius={10} onPress={() => onChoose(entry.keyword)}>
                <Icon name="clock" size={18} color="var(--icon-grey)" />
                {entry.keyword}
              </Pressable>
              <IconButton
                icon="close"
                size={12}
                label={`${text("delete")} ${entry.keyword}`}
                onPress={() => history.remove(entry)}
              />
            </li>
          ))}
        </ul>
      </RemovableRows>
      <Pressable className={styles.clear} radius={10} onPress={() => history.clear()}>
        {text("clear_history")}
      </Pressable>
    </section>
  );
}
