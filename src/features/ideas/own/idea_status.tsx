import { text } from "../../../l10n/texts";
import styles from "./idea_status.module.css";

const looks = [
  { name: "not_approved", background: "light-dark(#ffe6e7, #492b32)" },
  { name: "approved", background: "light-dark(#cfffed, #2b4935)" },
  { name: "waiting_for_confirmation", background: "light-dark(#f2f6ff, #181a1e)" },
] as const;

/** What has become of an idea. */
export function IdeaStatus({ status }: { status: number | undefined }) {
  const look = looks[status ?? -1];
  return (
    <span className={styles.status} style={{ background: look?.background }}>
      {look ? text(look.name) : "null"}
    </span>
  );
}
