import { useEffect } from "react";
import type { WeeklyReminderHolder } from "../../core/notifications/weekly_reminders/weekly_reminder_holder";
import { text } from "../../l10n/texts";
import { GradientButton } from "../../ui/controls/gradient_button";
import { ErrorView } from "../../ui/feedback/error_view";
import { NoticeDialog } from "../../ui/feedback/notice_dialog";
import { showAppDialog } from "../../ui/feedback/show_dialog";
import { Skeleton } from "../../ui/lists/skeleton";
import { useHolderState } from "../../ui/screen/use_holder";
import { saveWeeklyReminder } from "../../ui/settings/save_weekly_reminder";
import { SettingsCard } from "../../ui/settings/settings_card";
import { WeeklyScheduleFields } from "../../ui/settings/weekly_schedule_fields";
import styles from "./ahd_reminder_section.module.css";

/** True when it was saved. */
export const saveAhdReminder = (holder: WeeklyReminderHolder): Promise<boolean> =>
  saveWeeklyReminder(holder, text("prerequisite_permissions_for_ahd_prayer_reminder"));

/** When the app reminds the user of the Ahd prayer. */
export function AhdReminderSection({ holder }: { holder: WeeklyReminderHolder }) {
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
    if (await saveAhdReminder(holder)) showAppDialog(() => <NoticeDialog message={text("notif_set")} />);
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
