import { text } from "../../l10n/first_texts";
import { Icon } from "../controls/icon";
import styles from "./loading_view.module.css";

/** Stands in the middle of a page that waits for its data. */
export function LoadingView({
  size = 55,
  message = `${text("loading")}...`,
}: {
  size?: number;
  message?: string;
}) {
  return (
    <div className={styles.view} role="status">
      <LoadingIcon size={size} />
      {message && <p className={styles.text}>{message}</p>}
    </div>
  );
}

export function LoadingIcon({ size }: { size: number }) {
  return (
    <div className={styles.icon}>
      <Icon name="loading" size={size} color="var(--page-ink, var(--accent-teal))" />
    </div>
  );
}
