import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Heading } from "../../../ui/controls/heading";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { markLatin } from "../../../ui/controls/mark_latin";
import { Text } from "../../../ui/controls/text";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { shareTextAndFiles } from "../../../ui/feedback/share_text_and_files";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Repeat } from "../../../ui/lists/repeat";
import { Skeleton } from "../../../ui/lists/skeleton";
import { buildAppShareLink } from "../../../ui/media/app_share_link";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { InlineVideoPlayer } from "../../media";
import { CourseRepository } from "../course_repository";
import styles from "../courses.module.css";
import { LevelBadge, LevelDisc } from "../level";
import { type CourseDetails, courseModeLabel } from "../records/course";
import { showFeeDialog } from "../registration/show_fee_dialog";
import { useCoursePayment } from "../registration/use_course_payment";
import { CourseBenefits } from "./course_benefits";
import { SessionGroup } from "./session_group";

/** A course before the user registers for it. */
export function CourseDetailsScreen({ args: { id } }: { args: { readonly id: number } }) {
  const holder = useHolder(
    () => new RequestHolder((signal) => new CourseRepository().readCourse(id, signal)),
  );
  const state = useHolderState(holder);
  const share = () => shareTextAndFiles({ title: text("share"), link: buildAppShareLink(`course/${id}`) });
  const isShared = state.status === "success" && state.data.isShared;
  return (
    <Screen
      actions={
        <HomeMenu entries={isShared ? [{ label: text("share"), icon: "share", onSelect: share }] : []} />
      }
    >
      <LoadedView holder={holder} placeholder={<CoursePlaceholder />}>
        {(course) => <Course course={course} />}
      </LoadedView>
    </Screen>
  );
}

function Course({ course }: { course: CourseDetails }) {
  const { name, subtitle, level, teaser, description, sessions, mode } = course;
  const pay = useCoursePayment(course.id);
  const register = () =>
    runIfLoggedIn(() => {
      if (mode === "inPerson") return pushScreenRoute("CourseCitySelectionScreen", course);
      return showFeeDialog(course, () => pay());
    });
  return (
    <div className={styles.page}>
      <section className={styles.card}>
        <div className={styles.head}>
          <div className={styles.texts}>
            <Text as="h1" size={16} weight={700} color="title">
              {name}
            </Text>
            {subtitle && <Text color="secondary">{subtitle}</Text>}
            <LevelBadge level={level} />
          </div>
          <LevelDisc level={level} />
        </div>
        {teaser && <InlineVideoPlayer link={teaser} />}
      </section>
      <Heading icon="folder">{text("course_description")}</Heading>
      {description && <p className={styles.long}>{markLatin(description)}</p>}
      {sessions.length > 0 && (
        <div className={styles.sessions}>
          {sessions.map((session) => (
            <SessionGroup key={session.id} session={session} />
          ))}
        </div>
      )}
      {mode !== "inPerson" && <CourseBenefits mode={mode} />}
      <GradientButton
        label={text("course_register", courseModeLabel(mode))}
        gradient={mode === "offline" ? undefined : "var(--accent-gradient)"}
        onPress={register}
      />
    </div>
  );
}

const CoursePlaceholder = () => (
  <div className={styles.page}>
    <div className={styles.card}>
      <Skeleton lines={3} width={160} />
      <Skeleton height={180} radius={20} />
    </div>
    <Skeleton lines={4} />
    <Repeat count={3} gap={10}>
      <Placeholder shape="countRow" />
    </Repeat>
  </div>
);
