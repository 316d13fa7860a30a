import type { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { useHolderState } from "../../../ui/screen/use_holder";
import styles from "./content_facts.module.css";

interface ContentFactsProps {
  categories: readonly string[];
  views: RequestHolder<number>;
}

/** Fewer views than this are not worth a word. */
const leastViews = 50;

/** Where a content belongs, and how often it was opened. */
export function ContentFacts({ categories, views }: ContentFactsProps) {
  const state = useHolderState(views);
  const count = state.status === "success" ? state.data : 0;
  if (categories.length === 0 && count < leastViews) return null;
  return (
    <ul className={styles.facts}>
      {categories.map((category, place) => (
        <li key={place}>
          <Icon name="folder" size={20} />
          {category}
        </li>
      ))}
      {count >= leastViews && (
        <li>
          <Icon name="user_group" size={20} />
          {`${text("views")} ${count}`}
        </li>
      )}
    </ul>
  );
}
