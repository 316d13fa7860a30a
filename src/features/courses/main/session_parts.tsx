import type { ReactNode } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { IconButton } from "../../../ui/controls/icon_button";
import { LabelButton } from "../../../ui/controls/label_button";
import { Text } from "../../../ui/controls/text";
import { LessonDisc } from "../lesson/lesson_disc";
import type { ClassSession, Lesson } from "../records/session";
import { sessionTimeText } from "../reminders/course_reminders";
import styles from "./session_parts.module.css";

interface SessionHeadProps {
  session: ClassSession | Lesson;
  title: string;
  /** Whether it is time to write to the teacher, if there is one. */
  canAsk: boolean;
}

/** A session's title, and the way to its teacher. */
export function SessionHead({ session: { id, teacher }, title, canAsk }: SessionHeadProps) {
  const ask = () => teacher && pushScreenRoute("TeacherConversationScreen", { sessionId: id, teacher });
  return (
    <div className={styles.line}>
      <Text as="h3" size={13} weight={700} color="title" lines={4}>
        {title}
      </Text>
      <span className={styles.end}>
        <IconButton
          icon="message"
          size={20}
          color="var(--accent-teal)"
          label={text("communicate_with_teacher")}
          disabled={!canAsk || !teacher}
          onPress={ask}
        />
      </span>
    </div>
  );
}

export const SessionTime = ({ time, children }: { time: Date; children?: ReactNode }) => (
  <p className={styles.line}>
    <Icon name="clock" size={16} color="var(--accent-teal)" />
    {text("course_date")} {sessionTimeText(time)}
    {children}
  </p>
);

interface SessionToolsProps {
  /** What kind of session it is. */
  kind: ReactNode;
  onContents: () => unknown;
}

export const SessionTools = ({ kind, onContents }: SessionToolsProps) => (
  <div className={styles.line}>
    {kind}
    <span className={styles.end}>
      <LabelButton
        label={text("table_of_contents")}
        icon="arrow_left"
        iconSize={13}
        iconAtEnd
        padding="6px 0"
        onPress={onContents}
      />
    </span>
  </div>
);

interface SessionKindProps {
  label: string;
  /** The colour of the disc with a document, for sessions that one follows on the phone. */
  disc?: string;
}

export const SessionKind = ({ label, disc }: SessionKindProps) => (
  <span className={styles.kind}>
    <span className={styles.chip}>
      <Icon name="question" size={14} color="var(--accent-teal)" />
      {label}
    </span>
    {disc && <LessonDisc color={disc} />}
  </span>
);
