import { useEffect } from "react";
import { pushScreenRoute } from "../../core/navigation/navigation";
import {
  changeDayTime,
  chooseWeekdays,
  dailySchedule,
  emptySchedule,
  isDaily,
  isEnabled,
  isWeekly,
  type WeekNotifyEntry,
} from "../../core/notifications/weekly_reminders/week_notify_schedule";
import { WeeklyReminderHolder } from "../../core/notifications/weekly_reminders/weekly_reminder_holder";
import { ahdPrayerReminder } from "../../core/notifications/weekly_reminders/weekly_reminders";
import { currentClockTime, formatTimeOfDayByPattern } from "../../dates/clock_time";
import { weekdayEntries } from "../../dates/weekdays";
import { text } from "../../l10n/texts";
import { GradientButton } from "../controls/gradient_button";
import { Icon } from "../controls/icon";
import { Pressable } from "../controls/pressable";
import { Text } from "../controls/text";
import { showTimePicker } from "../dates/show_time_picker";
import { showWeekdayPicker } from "../dates/show_weekday_picker";
import { ErrorView } from "../feedback/error_view";
import { NoticeDialog } from "../feedback/notice_dialog";
import { showAppDialog } from "../feedback/show_dialog";
import { showToastMessage } from "../feedback/toast";
import { CheckBox } from "../inputs/check_box";
import { ChoiceTiles } from "../inputs/choice_tiles";
import { Skeleton } from "../lists/skeleton";
import { useHolder, useHolderState } from "../screen/use_holder";
import styles from "./ahd_reminder_section.module.css";
import { areAppPermissionsGranted } from "./granted_permissions";
import { SettingsCard } from "./settings_card";
import { showSaving } from "./show_saving";

/** When the app reminds the user of the Ahd prayer. */
export function AhdReminderSection() {
  const holder = useHolder(() => new WeeklyReminderHolder(ahdPrayerReminder));
  const { schedule, loading } = useHolderState(holder);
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

  const turnOn = () => holder.change(dailySchedule(currentClockTime()));
  const chooseDays = async () => {
    const chosen = schedule.dayEntries.flatMap(({ weekday }) => weekday ?? []);
    const days = await showWeekdayPicker({ selected: chosen, multiple: true });
    if (days?.length === 0) turnOn();
    else if (days) holder.change(chooseWeekdays(schedule, days, currentClockTime()));
  };
  const apply = async () => {
    if (isEnabled(schedule) && !(await areAppPermissionsGranted())) {
      await pushScreenRoute("RequiredPermissionsScreen");
      if (!(await areAppPermissionsGranted())) {
        showToastMessage(text("prerequisite_permissions_for_ahd_prayer_reminder"), 3000);
      }
    }
    const isSaved = await showSaving(
      () => holder.save(),
      () => holder.state.saving,
    );
    if (isSaved) showAppDialog(() => <NoticeDialog message={text("notif_set")} />);
  };

  return (
    <SettingsCard>
      <div className={styles.body}>
        <div className={styles.head}>
          <Text weight={700} color="title" lines={2}>
            {text("notificationAhad")}
          </Text>
          <CheckBox
            checked={isEnabled(schedule)}
            label={text("notificationAhad")}
            status={{}}
            onChange={(on) => (on ? turnOn() : holder.change(emptySchedule))}
          />
        </div>
        <ChoiceTiles
          label={text("notificationAhad")}
          choices={[
            { value: "daily", label: text("daily") },
            { value: "weekly", label: text("selectDays") },
          ]}
          value={isDaily(schedule) ? "daily" : isWeekly(schedule) ? "weekly" : undefined}
          onChange={(repeat) => (repeat === "daily" ? turnOn() : void chooseDays())}
          onClear={() => isWeekly(schedule) && void chooseDays()}
          radius={15}
          gap={15}
        />
        {schedule.dayEntries.map((entry) => (
          <DayTime
            key={entry.weekday}
            entry={entry}
            onChange={(time) => holder.change(changeDayTime(schedule, entry.weekday, time))}
          />
        ))}
        <GradientButton label={text("applyChanges")} onPress={apply} />
      </div>
    </SettingsCard>
  );
}

interface DayTimeProps {
  entry: WeekNotifyEntry;
  onChange: (time: WeekNotifyEntry["time"]) => void;
}

/** The time of one day of the week, or of every day. */
function DayTime({ entry: { weekday, time }, onChange }: DayTimeProps) {
  const day = weekdayEntries().find((day) => day.weekday === weekday);
  return (
    <Pressable
      className={styles.time}
      background="var(--field-fill)"
      radius={15}
      onPress={async () => {
        const chosen = await showTimePicker(time);
        if (chosen) onChange(chosen);
      }}
    >
      {day?.fullName ?? text("dailySetting")}
      <span className={styles.hour}>{`${text("at")} ${formatTimeOfDayByPattern(time)}`}</span>
      <Icon name="calendar" size={19} color="var(--time-icon)" />
    </Pressable>
  );
}
