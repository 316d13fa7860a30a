import { useEffect } from "react";
import { WeeklyReminderHolder } from "../../core/notifications/weekly_reminders/weekly_reminder_holder";
import { ahdPrayerReminder } from "../../core/notifications/weekly_reminders/weekly_reminders";
import { text } from "../../l10n/texts";
import { GradientButton } from "../../ui/controls/gradient_button";
import { ErrorView } from "../../ui/feedback/error_view";
import { NoticeDialog } from "../../ui/feedback/notice_dialog";
import { showAppDialog } from "../../ui/feedback/show_dialog";
import { Skeleton } from "../../ui/lists/skeleton";
import { useHolder, useHolderState } from "../../ui/screen/use_holder";
import { saveWeeklyReminder } from "../../ui/settings/save_weekly_reminder";
import { SettingsCard } from "../../ui/settings/settings_card";
import { WeeklyScheduleFields } from "../../ui/settings/weekly_schedule_fields";
import styles from "./ahd_reminder_section.module.css";

/** When the app reminds the user of the Ahd prayer. */
export function AhdReminderSection() {
  const holder = useHolder(() => new WeeklyReminderHolder(ahdPrayerReminder));
  const { loading, saving } = useHolderState(holder);
  useEffect(() => void holder.load(), [holder]);

  if (loading.status === "error" && loading.statusCode !== 401) {
    return (
      <SettingsCard>
        <ErrorView message={loading.message} onRetry={() => holder.load()} />
      </SettingsCard>
    );
  }
  if (loading.status === "initial" || loading.status === "loading") {
    return (
      <SettingsCard>
        <div className={styles.body}>
          <Skeleton lines={1} width={170} />
          <Skeleton height={60} />
          <Skeleton height={60} />
          <Skeleton height={60} />
        </div>
      </SettingsCard>
    );
  }

  const apply = async () => {
    const isSaved = await saveWeeklyReminder(
      holder,
      text("prerequisite_permissions_for_ahd_prayer_reminder"),
    );
    if (isSaved) showAppDialog(() => <NoticeDialog message={text("notif_set")} />);
  };

  return (
    <SettingsCard>
      <div className={styles.body}>
        <WeeklyScheduleFields holder={holder} title={text("notificationAhad")} />
        <GradientButton label={text("applyChanges")} busy={saving.status === "loading"} onPress={apply} />
      </div>
    </SettingsCard>
  );
}
