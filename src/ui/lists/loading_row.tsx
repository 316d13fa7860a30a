import { text } from "../../l10n/texts";
import { LoadingIcon } from "../feedback/loading_view";
import styles from "./loading_row.module.css";

/** Stands under a list while its next page is on its way. */
export function LoadingRow({ label = text("loading") }: { label?: string }) {
  return (
    <div className={styles.row} role="status">
      <LoadingIcon size={20} />
      {label}...
    </div>
  );
}
