import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Icon } from "../../../ui/controls/icon";
import { TapCard } from "../../../ui/controls/tap_card";
import { Text } from "../../../ui/controls/text";
import { shareTextAndFiles } from "../../../ui/feedback/share_text_and_files";
import { buildAppShareLink } from "../../../ui/media/app_share_link";
import { ProgressBar } from "../../../ui/media/progress_bar";
import { Screen } from "../../../ui/screen/screen";
import styles from "../courses.module.css";
import { CoursesBanner } from "../courses_banner";
import { courseModeLabel, type MyCourse } from "../records/course";
import { sessionTimeText } from "../reminders/course_reminders";
import ownStyles from "./my_course_page.module.css";

interface MyCoursePageProps {
  course: MyCourse;
  onOpen: () => unknown;
}

/** The course that the user takes part in, and how far it has got. */
export function MyCoursePage({ course, onOpen }: MyCoursePageProps) {
  const share = () =>
    shareTextAndFiles({
      title: text("course_sharing"),
      body: text("course_sharing"),
      link: buildAppShareLink(`course/${course.id}`),
    });
  return (
    <Screen actions={<HomeMenu entries={[{ label: text("share"), icon: "share", onSelect: share }]} />}>
      <div className={styles.page}>
        <CoursesBanner />
        <MyCourseCard course={course} onOpen={onOpen} />
        <section className={styles.card}>
          <h2 className={styles.heading}>
            {text("course_guide")}
            <Icon name="error" size={18} color="var(--accent-teal)" />
          </h2>
          <p className={styles.long}>{text("my_course_info")}</p>
        </section>
      </div>
    </Screen>
  );
}

function MyCourseCard({ course, onOpen }: MyCoursePageProps) {
  const { name, subtitle, mode, heldSessions, totalSessions, nextSession } = course;
  const progress = `${heldSessions}/${totalSessions} ${text("sessions_progress")}`;
  return (
    <TapCard label={name} onPress={onOpen}>
      <div className={ownStyles.card}>
        <div className={styles.head}>
          <Text as="h1" size={15} weight={700} color="title" lines={2}>
            {name}
          </Text>
          <span className={ownStyles.mode}>
            <Icon name="lamp" size={16} />
            {text("course")} {courseModeLabel(mode)}
          </span>
        </div>
        {subtitle && <Text color="secondary">{subtitle}</Text>}
        <Text>{progress}</Text>
        <ProgressBar fraction={totalSessions > 0 ? heldSessions / totalSessions : 0} label={progress} />
        {mode !== "offline" && nextSession && (
          <p className={ownStyles.next}>
            <Icon name="clock" size={18} color="var(--accent-teal)" />
            {text("next_session")} {sessionTimeText(nextSession)}
          </p>
        )}
      </div>
    </TapCard>
  );
}
