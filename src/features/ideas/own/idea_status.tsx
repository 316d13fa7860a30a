import { text } from "../../../l10n/texts";
import styles from "./idea_status.module.css";

const names = ["not_approved", "approved", "waiting_for_confirmation"] as const;

/** What has become of an idea. */
export function IdeaStatus({ status }: { status: number | undefined }) {
  const name = names[status ?? -1];
  return (
    <span className={styles.status} data-status={name}>
      {name ? text(name) : "null"}
    </span>
  );
}
