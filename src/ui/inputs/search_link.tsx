import { text } from "../../l10n/texts";
import { Icon } from "../controls/icon";
import { Pressable } from "../controls/pressable";
import styles from "./search_field.module.css";

/** Looks like the `SearchField` of the screen that it opens. */
export const SearchLink = ({ onPress }: { onPress: () => unknown }) => (
  <Pressable className={`${styles.field} ${styles.link}`} onPress={onPress}>
    <Icon name="search" size={24} color="var(--search-icon)" />
    {text("search")}
  </Pressable>
);
