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
import type { WeeklyReminderHolder } from "../../core/notifications/weekly_reminders/weekly_reminder_holder";
import { currentClockTime, formatTimeOfDayByPattern } from "../../dates/clock_time";
import { weekdayEntries } from "../../dates/weekdays";
import { text } from "../../l10n/texts";
import { Icon } from "../controls/icon";
import { Pressable } from "../controls/pressable";
import { Text } from "../controls/text";
import { showTimePicker } from "../dates/show_time_picker";
import { showWeekdayPicker } from "../dates/show_weekday_picker";
import { CheckBox } from "../inputs/check_box";
import { ChoiceTiles } from "../inputs/choice_tiles";
import { useUnsavedNotice } from "../inputs/use_unsaved_notice";
import { useHolderState } from "../screen/use_holder";
import { RingingNotice } from "./ringing_notice";
import styles from "./weekly_schedule_fields.module.css";

/** Whether a weekly reminder comes, on which days and when. */
export function WeeklyScheduleFields({ holder, title }: { holder: WeeklyReminderHolder; title: string }) {
  const { settings: schedule } = useHolderState(holder);
  useUnsavedNotice(() => holder.isUnsaved, `تغییرهای «${title}» ذخیره نشد.`);
  const turnOn = () => holder.change(dailySchedule(currentClockTime()));
  const chooseDays = async () => {
    const chosen = schedule.dayEntries.flatMap(({ weekday }) => weekday ?? []);
    const days = await showWeekdayPicker({ selected: chosen, multiple: true });
    if (days?.length === 0) turnOn();
    else if (days) holder.change(chooseWeekdays(schedule, days, currentClockTime()));
  };
  return (
    <>
      <div className={styles.head}>
        <Text weight={700} color="title" lines={2}>
          {title}
        </Text>
        <CheckBox
          checked={isEnabled(schedule)}
          label={title}
          status={{}}
          onChange={(on) => (on ? turnOn() : holder.change(emptySchedule))}
        />
      </div>
      <RingingNotice />
      <ChoiceTiles
        label={title}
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
    </>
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
