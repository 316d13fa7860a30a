import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import { Strip } from "../../../ui/lists/strip";
import styles from "./searched_words.module.css";

/** Stands in the field's place while Arabic words are searched for. */
export const SearchedWords = ({ words, onSearch }: { words: readonly string[]; onSearch: () => unknown }) => (
  <div className={styles.field}>
    <IconButton
      icon="search"
      size={24}
      color="var(--search-icon)"
      label={text("search")}
      onPress={onSearch}
    />
    <Strip edge={5}>
      {words.map((word) => (
        <li key={word} className={styles.word}>
          {word}
        </li>
      ))}
    </Strip>
  </div>
);
