import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Disabled } from "../../../ui/controls/disabled";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { TapCard } from "../../../ui/controls/tap_card";
import type { Lesson } from "../records/session";
import { SessionHead, SessionKind, SessionTools } from "./session_parts";
import styles from "./session_parts.module.css";

interface LessonCardProps {
  lesson: Lesson;
  isUnlocked: boolean;
  onExam: () => unknown;
}

export function LessonCard({ lesson, isUnlocked, onExam }: LessonCardProps) {
  const { id, title, contentId, teacher } = lesson;
  const study = () =>
    pushScreenRoute("CourseContentScreen", { id: contentId, title, teacherName: teacher?.name });
  return (
    <Disabled when={!isUnlocked}>
      <TapCard label={title} radius={15} onPress={study}>
        <div className={styles.card}>
          <SessionHead session={lesson} title={title} canAsk />
          <SessionTools
            kind={<SessionKind label={text("offline_session")} disc="var(--selection-blue)" />}
            onContents={() => pushScreenRoute("SessionContentsScreen", { id })}
          />
          <GradientButton
            label={text("session_exam")}
            icon="arrow_left"
            iconAtEnd
            height={60}
            margin={4}
            onPress={onExam}
          />
        </div>
      </TapCard>
    </Disabled>
  );
}
