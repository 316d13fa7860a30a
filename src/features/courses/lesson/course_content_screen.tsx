import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Text } from "../../../ui/controls/text";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { useStoredFont } from "../../../ui/font_settings/use_stored_font";
import { Skeleton } from "../../../ui/lists/skeleton";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { ContentBlocks, ContentFacts, ContentRepository, showContentDownloads } from "../../content";
import styles from "../courses.module.css";
import ownStyles from "./course_content_screen.module.css";
import { LessonDisc } from "./lesson_disc";

export interface CourseContentArguments {
  /** Of the content that is studied. */
  readonly id: number;
  /** Of the session. */
  readonly title: string;
  readonly teacherName?: string;
}

/** A lesson: its texts, pictures, sounds and videos, and all of its files to keep. */
export function CourseContentScreen({ args }: { args: CourseContentArguments }) {
  const { id, title, teacherName } = args;
  const holder = useHolder(
    () => new RequestHolder((signal) => new ContentRepository().readContent(id, signal)),
  );
  const state = useHolderState(holder);
  const lesson = state.status === "success" ? state.data : undefined;
  const [font] = useStoredFont("content", { fontWeight: 400 });
  return (
    <Screen
      title={text("course_content")}
      actions={<HomeMenu />}
      footer={
        lesson &&
        lesson.blocks.length > 0 && (
          <div className={ownStyles.footer}>
            <GradientButton label={text("downloads")} onPress={() => showContentDownloads(lesson)} />
          </div>
        )
      }
    >
      <article className={styles.page}>
        <header className={styles.card}>
          <Text as="h1" size={14} weight={700} color="title" lines={4}>
            {title}
          </Text>
          {teacherName && (
            <p className={ownStyles.teacher}>
              <LessonDisc color="var(--selection-blue)" />
              {teacherName}
            </p>
          )}
        </header>
        <LoadedView holder={holder} placeholder={<LessonPlaceholder />}>
          {(content) =>
            content.blocks.length === 0 ? (
              <EmptyView message={text("no_content")} />
            ) : (
              <>
                {content.title !== title && (
                  <Text as="h2" size={18} weight={700} color="title">
                    {content.title}
                  </Text>
                )}
                <ContentFacts categories={content.categories} />
                <ContentBlocks
                  details={content}
                  font={font}
                  page={{ screen: "CourseContentScreen", values: { ...args } }}
                />
              </>
            )
          }
        </LoadedView>
      </article>
    </Screen>
  );
}

const LessonPlaceholder = () => (
  <>
    <Skeleton lines={5} />
    <Skeleton ratio={1.6} />
    <Skeleton lines={5} />
  </>
);
