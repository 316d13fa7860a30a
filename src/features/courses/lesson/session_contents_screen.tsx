import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Repeat } from "../../../ui/lists/repeat";
import { Row } from "../../../ui/lists/row";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { CourseRepository } from "../course_repository";
import styles from "../courses.module.css";
import type { ClassSession } from "../records/session";
import { ReminderButton } from "../settings/reminder_button";
import { TopicRow } from "../topic_row";
import { LessonDisc } from "./lesson_disc";

export interface SessionContentsArguments {
  readonly id: number;
  /** All online sessions of the course, for the reminders of them. */
  readonly sessions?: readonly ClassSession[];
}

/** What a session treats, topic by topic. */
export function SessionContentsScreen({ args: { id, sessions } }: { args: SessionContentsArguments }) {
  const holder = useHolder(
    () => new RequestHolder((signal) => new CourseRepository().readTopics(id, signal)),
  );
  return (
    <Screen
      name={text("course_content_list_1")}
      actions={
        <>
          {sessions && <ReminderButton sessions={sessions} />}
          <HomeMenu />
        </>
      }
    >
      <div className={styles.page}>
        <Row
          icon="dureh"
          iconColor="var(--selection-blue)"
          title={text("course_content_list_1")}
          arrow={false}
        />
        <LoadedView
          holder={holder}
          placeholder={
            <Repeat count={6} gap={10}>
              <Placeholder shape="wordRow" />
            </Repeat>
          }
        >
          {(topics) => (
            <div className={styles.sessions}>
              {topics.length === 0 && <EmptyView message={text("no_content")} />}
              {topics.map(({ id, title, description }) => (
                <TopicRow
                  key={id}
                  title={title}
                  description={description}
                  leading={<LessonDisc color="var(--accent-teal)" />}
                />
              ))}
            </div>
          )}
        </LoadedView>
      </div>
    </Screen>
  );
}
