import { useId } from "react";
import tipStyles from "../../../ui/controls/help_tip.module.css";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import styles from "./book_fact.module.css";

/** One line about a book. A tap shows what doesn't fit into it. */
export function BookFact({ name, value }: { name: string; value: string }) {
  const id = useId();
  return (
    <>
      <Pressable className={styles.fact} radius={12} disabled={!value} popoverTarget={id}>
        <Icon name="file_2" size={16} color="var(--accent-teal)" />
        <span className={styles.name}>{`${name}:`}</span>
        <span className={styles.value}>{value}</span>
      </Pressable>
      <span id={id} className={tipStyles.tip} popover="auto" role="note">
        {value}
      </span>
    </>
  );
}
