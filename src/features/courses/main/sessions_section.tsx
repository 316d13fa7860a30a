import { type ReactNode, useState } from "react";
import { text } from "../../../l10n/texts";
import { FoldingGroup } from "../../../ui/lists/folding_group";
import styles from "../courses.module.css";

/** The sessions of a course, open at first. */
export function SessionsSection({ courseName, children }: { courseName: string; children: ReactNode }) {
  const [isOpen, setOpen] = useState(true);
  return (
    <FoldingGroup
      icon="dureh_book"
      title={`${text("course_session")} ${courseName}`}
      open={isOpen}
      onToggle={() => setOpen(!isOpen)}
    >
      {() => <div className={styles.sessions}>{children}</div>}
    </FoldingGroup>
  );
}
