import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import styles from "../courses.module.css";
import { type AfterExam, startExam } from "../exams/take_exam";
import type { ClassSession, CourseInfo } from "../records/session";
import { sessionTimeText } from "../reminders/course_reminders";
import { InfoCard } from "./info_card";
import { openCoursePlaceOnMap } from "./open_course_place_on_map";
import { SessionHead, SessionKind, SessionTime, SessionTools } from "./session_parts";
import partStyles from "./session_parts.module.css";
import { SessionsSection } from "./sessions_section";
import { useFinalExamOpen } from "./use_final_exam_open";

interface InPersonCourseProps {
  sessions: readonly ClassSession[];
  course: CourseInfo;
  onExamTaken: AfterExam;
}

export function InPersonCourse({ sessions, course, onExamTaken }: InPersonCourseProps) {
  const { id, name, city, examId, examDate, passScore } = course;
  const isOpen = useFinalExamOpen(course);
  const takeFinalExam = () => startExam({ courseId: id, examId }, passScore, onExamTaken);
  return (
    <div className={styles.page}>
      <SessionsSection courseName={name}>
        <h2 className={styles.heading}>{text("course_sessions_and_titles")}</h2>
        {sessions.map((session) => (
          <InPersonSessionCard key={session.id} session={session} />
        ))}
      </SessionsSection>
      <InfoCard
        tone="mint"
        title={text("in_person_sessions_address")}
        place={city?.address}
        time={`${text("course_start_time")} ${city?.time ?? ""}`}
        action={city?.place && { label: text("on_map"), onPress: () => openCoursePlaceOnMap(city) }}
      />
      <InfoCard
        tone="blue"
        title={text("final_exam_title")}
        time={`${text("course_date")} ${sessionTimeText(examDate)}`}
        hasClock
        action={isOpen ? { label: text("enter_exam"), onPress: takeFinalExam } : undefined}
      />
    </div>
  );
}

function InPersonSessionCard({ session }: { session: ClassSession }) {
  const { id, number, title, isHeld, start } = session;
  return (
    <article className={partStyles.card}>
      <SessionHead session={session} title={`${number}. ${title}`} canAsk={isHeld} />
      <SessionTime time={start} />
      <SessionTools
        kind={<SessionKind label={text("in_person_session")} />}
        onContents={() => pushScreenRoute("SessionContentsScreen", { id })}
      />
    </article>
  );
}
