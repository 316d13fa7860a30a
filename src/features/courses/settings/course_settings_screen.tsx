import { useEffect } from "react";
import { text } from "../../../l10n/texts";
import { Disabled } from "../../../ui/controls/disabled";
import { Heading } from "../../../ui/controls/heading";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { CheckBox } from "../../../ui/inputs/check_box";
import { ChoiceTiles } from "../../../ui/inputs/choice_tiles";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { askForReminderPermissions } from "../../../ui/settings/ask_for_reminder_permissions";
import { RingingNotice } from "../../../ui/settings/ringing_notice";
import styles from "../courses.module.css";
import { CourseReminderHolder, type RemindedSession } from "../reminders/course_reminders";

/** Whether the user is reminded of the sessions, and how long before. */
export function CourseSettingsScreen({ args: sessions }: { args: readonly RemindedSession[] }) {
  const holder = useHolder(() => new CourseReminderHolder(sessions));
  const { enabled, leadSeconds } = useHolderState(holder);
  useEffect(() => void holder.open(), [holder]);
  const setEnabled = async (on: boolean) => {
    await holder.setEnabled(on);
    if (on) await askForReminderPermissions();
  };
  return (
    <Screen title={text("course_settings")} actions={<HomeMenu />}>
      <div className={styles.page}>
        <Heading icon="document_2">{text("notification_settings")}</Heading>
        <section className={styles.card}>
          <div className={styles.head}>
            <span className={styles.heading}>{text("course_notif")}</span>
            <CheckBox checked={enabled} label={text("course_notif")} status={{}} onChange={setEnabled} />
          </div>
          <RingingNotice />
          <Disabled when={!enabled}>
            <ChoiceTiles
              label={text("course_notif")}
              choices={[
                { value: 0, label: text("start_time") },
                { value: 300, label: text("minutes_ago", 5) },
                { value: 1800, label: text("minutes_ago", 30) },
              ]}
              value={leadSeconds}
              onChange={(seconds) => holder.changeLeadTime(seconds)}
            />
          </Disabled>
        </section>
      </div>
    </Screen>
  );
}
