import { text } from "../../l10n/first_texts";
import { Icon } from "../controls/icon";
import { Pressable } from "../controls/pressable";
import styles from "./retry_row.module.css";

interface RetryRowProps {
  message?: string;
  onRetry: () => unknown;
  /** Space at the sides, as the rows above have it. */
  inset?: number;
}

/** Stands under a list, or in a small area, whose request failed. */
export function RetryRow({ message = text("no_internet"), onRetry, inset = 0 }: RetryRowProps) {
  return (
    <div className={styles.row} style={{ marginInline: inset }} role="alert">
      <Icon name="error" size={25} color="var(--secondary-text)" />
      <span className={styles.message}>{message}</span>
      <Pressable
        className={styles.button}
        background="color-mix(in srgb, var(--secondary-text) 5%, transparent)"
        radius={10}
        onPress={onRetry}
      >
        {text("try_again")}
      </Pressable>
    </div>
  );
}
