import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import styles from "../courses.module.css";
import type { ExamResult } from "../exams/exam";
import { startExam, takeExam } from "../exams/take_exam";
import { type CourseInfo, isUnlocked, type Lesson } from "../records/session";
import { sessionTimeText } from "../reminders/course_reminders";
import { showNotice } from "../show_notice";
import { CoursePlaceholder } from "./course_placeholder";
import { InfoCard } from "./info_card";
import { LessonCard } from "./lesson_card";
import { LessonList } from "./lesson_list";
import { SessionsSection } from "./sessions_section";
import { useFinalExamOpen } from "./use_final_exam_open";

/** A course whose lessons lie ready. Each opens when the exam of the one before is passed. */
export function LessonCourse({ id }: { id: number }) {
  const list = useHolder(() => new LessonList(id));
  const takeLessonExam = async ({ id: sessionId, examId, course }: Lesson) => {
    const result = await startExam({ courseId: id, examId, sessionId }, course.passScore);
    if (result?.isPassed) list.markPassed(sessionId);
    // The exam may have ended though the word of it was lost.
    else await list.refresh();
  };
  const draw = (lessons: readonly Lesson[]) => {
    const [first] = lessons;
    if (!first) return <EmptyView message={text("course_no_sessions")} />;
    const { course } = first;
    return (
      <div className={styles.page}>
        <SessionsSection courseName={course.name}>
          {lessons.map((lesson, place) => (
            <LessonCard
              key={lesson.id}
              lesson={lesson}
              isUnlocked={isUnlocked(lessons, place)}
              onExam={() => takeLessonExam(lesson)}
            />
          ))}
        </SessionsSection>
        <FinalExam course={course} isUnlocked={isUnlocked(lessons, lessons.length)} />
      </div>
    );
  };
  return (
    <Screen actions={<HomeMenu />}>
      <LoadedView holder={list} placeholder={<CoursePlaceholder />}>
        {draw}
      </LoadedView>
    </Screen>
  );
}

function FinalExam({ course, isUnlocked }: { course: CourseInfo; isUnlocked: boolean }) {
  const route = useRoute<true>();
  const isOpen = useFinalExamOpen(course);
  /** Whatever has come of the exam, the course's own page tells; only the removal is told here. */
  const followUp = ({ consequence }: ExamResult, isUnderstood: boolean) => {
    if (consequence !== "removed") return (isUnderstood || consequence) && route.close();
    showNotice(removal, { onUnderstood: () => route.close(true) });
  };
  const enter = () =>
    isUnlocked
      ? takeExam({ courseId: course.id, examId: course.examId }, followUp)
      : showNotice({
          icon: "editnote",
          scheme: "red",
          title: "no_access",
          body: "complete_previous_exams",
        });
  return (
    <InfoCard
      tone="mint"
      title={text("final_exam_title")}
      time={text("start_from", sessionTimeText(course.examDate))}
      hasClock
      action={isOpen ? { label: text("enter_exam"), onPress: enter } : undefined}
    />
  );
}

const removal = {
  icon: "cross_circle",
  scheme: "red",
  title: "exclusion_from_examination_title",
  body: "exclusion_from_examination_description",
} as const;
