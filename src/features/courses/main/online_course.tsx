import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { TapCard } from "../../../ui/controls/tap_card";
import { showToastMessage } from "../../../ui/feedback/toast";
import styles from "../courses.module.css";
import { type AfterExam, startExam } from "../exams/take_exam";
import type { ClassSession, CourseInfo } from "../records/session";
import { sessionTimeText } from "../reminders/course_reminders";
import { InfoCard } from "./info_card";
import { isFinalExamOpen } from "./is_final_exam_open";
import { openClass, showClassInfo } from "./open_class";
import { SessionHead, SessionKind, SessionTime, SessionTools } from "./session_parts";
import partStyles from "./session_parts.module.css";
import { SessionsSection } from "./sessions_section";

interface OnlineCourseProps {
  sessions: readonly ClassSession[];
  course: CourseInfo;
  onExamTaken: AfterExam;
}

export function OnlineCourse({ sessions, course, onExamTaken }: OnlineCourseProps) {
  const { id, name, examId, examDate, passScore, classTimes } = course;
  const takeFinalExam = () => {
    if (!isFinalExamOpen(course)) {
      return showToastMessage(text("no_start_final_exam"), 3000);
    }
    return startExam({ courseId: id, examId }, passScore, onExamTaken);
  };
  return (
    <div className={styles.page}>
      <SessionsSection courseName={name}>
        {sessions.map((session) => (
          <OnlineSessionCard
            key={session.id}
            session={session}
            onContents={() => pushScreenRoute("SessionContentsScreen", { id: session.id, sessions })}
          />
        ))}
      </SessionsSection>
      <p className={styles.heading}>
        <Icon name="error" size={16} color="var(--error-red)" />
        {text("note_absence")}
      </p>
      {classTimes && (
        <InfoCard
          tone="rose"
          title={text("online_class_time")}
          time={classTimes}
          action={{ label: text("more_info"), onPress: () => showClassInfo(course) }}
        />
      )}
      <InfoCard
        tone="blue"
        title={text("final_exam_title")}
        time={`${text("course_date")} ${sessionTimeText(examDate)}`}
        hasClock
        action={{ label: text("enter_exam"), onPress: takeFinalExam }}
      />
    </div>
  );
}

interface OnlineSessionCardProps {
  session: ClassSession;
  onContents: () => unknown;
}

function OnlineSessionCard({ session, onContents }: OnlineSessionCardProps) {
  const { number, title, isHeld, participated, start, course } = session;
  const heading = `${number}. ${title}`;
  return (
    <TapCard label={heading} radius={15} onPress={() => openClass(course)}>
      <div className={partStyles.card}>
        <SessionHead session={session} title={heading} canAsk={isHeld} />
        <SessionTools
          kind={
            <Pressable radius={15} onPress={() => showClassInfo(course)}>
              <SessionKind label={text("online_session")} disc="var(--accent-teal)" />
            </Pressable>
          }
          onContents={onContents}
        />
        <SessionTime time={start}>
          {isHeld && (
            <span className={partStyles.held}>
              {text(participated ? "present" : "absent")}
              <Icon
                name={participated ? "tick_square" : "close_square"}
                size={18}
                color={participated ? "var(--accent-teal)" : "var(--error-red)"}
              />
            </span>
          )}
        </SessionTime>
      </div>
    </TapCard>
  );
}
