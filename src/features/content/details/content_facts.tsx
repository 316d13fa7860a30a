import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import styles from "./content_facts.module.css";

interface ContentFactsProps {
  categories: readonly string[];
  /** How often it was opened, where that is of interest. */
  views?: number;
}

/** Fewer views than this are not worth a word. */
const leastViews = 50;

/** Where a content belongs, and how often it was opened. */
export function ContentFacts({ categories, views = 0 }: ContentFactsProps) {
  if (categories.length === 0 && views < leastViews) return null;
  return (
    <ul className={styles.facts}>
      {categories.map((category, place) => (
        <li key={place}>
          <Icon name="folder" size={20} />
          {category}
        </li>
      ))}
      {views >= leastViews && (
        <li>
          <Icon name="user_group" size={20} />
          {`${text("views")} ${views}`}
        </li>
      )}
    </ul>
  );
}
