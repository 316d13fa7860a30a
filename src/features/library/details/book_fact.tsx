import { Icon } from "../../../ui/controls/icon";
import { markLatin } from "../../../ui/controls/mark_latin";
import { Pressable } from "../../../ui/controls/pressable";
import { Tip } from "../../../ui/controls/tip";
import styles from "./book_fact.module.css";

/** One line about a book. A tap shows what doesn't fit into it. */
export const BookFact = ({ name, value }: { name: string; value: string }) => (
  <Tip text={value}>
    {(press) => (
      <Pressable className={styles.fact} radius={12} disabled={!value} {...press}>
        <Icon name="file_2" size={16} color="var(--accent-teal)" />
        <span className={styles.texts}>
          <span>{`${name}:`}</span>
          <span className={styles.value}>{markLatin(value)}</span>
        </span>
      </Pressable>
    )}
  </Tip>
);
