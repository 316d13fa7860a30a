import { useEffect, useState } from "react";
import {
  addExtraTime,
  changeExtraTime,
  dailySchedule,
  isDaily,
  isEnabled,
  type WeekNotifyEntry,
} from "../../../core/notifications/weekly_reminders/week_notify_schedule";
import { WeeklyReminderHolder } from "../../../core/notifications/weekly_reminders/weekly_reminder_holder";
import { quranCompletionReminder } from "../../../core/notifications/weekly_reminders/weekly_reminders";
import { currentClockTime, formatTimeOfDayByPattern } from "../../../dates/clock_time";
import { weekdayEntries } from "../../../dates/weekdays";
import { spellNumberInAppLanguage } from "../../../l10n/spell_number_in_app_language";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Heading } from "../../../ui/controls/heading";
import { IconButton } from "../../../ui/controls/icon_button";
import { LabelButton } from "../../../ui/controls/label_button";
import { Text } from "../../../ui/controls/text";
import { showTimePicker } from "../../../ui/dates/show_time_picker";
import { showWeekdayPicker } from "../../../ui/dates/show_weekday_picker";
import { ErrorView } from "../../../ui/feedback/error_view";
import { LoadingView } from "../../../ui/feedback/loading_view";
import { NoticeDialog } from "../../../ui/feedback/notice_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { showToastMessage } from "../../../ui/feedback/toast";
import { CheckBox } from "../../../ui/inputs/check_box";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { saveWeeklyReminder } from "../../../ui/settings/save_weekly_reminder";
import { SettingsCard } from "../../../ui/settings/settings_card";
import { WeeklyScheduleFields } from "../../../ui/settings/weekly_schedule_fields";
import styles from "./completion_reminder_screen.module.css";

/** When the app reminds the user to read a page for the common completion. */
export function CompletionReminderScreen() {
  const route = useRoute();
  const holder = useHolder(() => new WeeklyReminderHolder(quranCompletionReminder));
  const { loading, saving } = useHolderState(holder);
  useEffect(() => void holder.load(), [holder]);

  const apply = async () => {
    if (!(await saveWeeklyReminder(holder))) return;
    // On a slow line the user may be choosing something else by then.
    if (route.isOpen && !route.isOnTop) return showToastMessage(text("set_reminder"));
    await showAppDialog(() => <NoticeDialog message={text("set_reminder")} />, { dismissible: false }).closed;
    route.close();
  };

  const isLoaded = loading.status === "success";
  return (
    <Screen
      title={text("set_schedule")}
      footer={
        isLoaded && (
          <div className={styles.footer}>
            <GradientButton
              label={text("apply_settings")}
              busy={saving.status === "loading"}
              onPress={apply}
            />
          </div>
        )
      }
    >
      {loading.status === "error" ? (
        <ErrorView message={loading.message} statusCode={loading.statusCode} onRetry={() => holder.load()} />
      ) : !isLoaded ? (
        <LoadingView />
      ) : (
        <div className={styles.page}>
          <SettingsCard>
            <div className={styles.fields}>
              <WeeklyScheduleFields holder={holder} title={text("quran_completion_notification")} />
              <ExtraTimes holder={holder} />
            </div>
          </SettingsCard>
          <section className={styles.description}>
            <Heading icon="document_2">{text("notification_description")}</Heading>
            <Text align="justify">{text("quran_notification_text")}</Text>
          </section>
        </div>
      )}
    </Screen>
  );
}

function ExtraTimes({ holder }: { holder: WeeklyReminderHolder }) {
  const { settings: schedule } = useHolderState(holder);
  /** What the user has switched, until the schedule changes. */
  const [choice, setChoice] = useState({ schedule, isOn: schedule.extraTimes.length > 0 });
  const isOn = choice.schedule === schedule ? choice.isOn : schedule.extraTimes.length > 0;
  const choose = (isOn: boolean) => {
    // Further times need a first one.
    if (isOn && !isEnabled(schedule)) holder.change(dailySchedule(currentClockTime()));
    setChoice({ schedule: holder.state.settings, isOn });
  };
  const days = schedule.dayEntries.flatMap(({ weekday }) => weekday ?? []);

  const add = async () => {
    const everyDay = isDaily(schedule);
    const [weekday = null] = everyDay ? [] : ((await showWeekdayPicker({ allowed: days })) ?? []);
    if (!everyDay && weekday === null) return;
    const time = await showTimePicker(everyDay ? schedule.dayEntries[0]!.time : undefined);
    if (!time) return;
    holder.change(addExtraTime(holder.state.settings, { weekday, time }));
  };
  return (
    <>
      <div className={styles.heading}>
        <Text weight={700} color="title">
          {text("multiple_times_a_day")}
        </Text>
        <CheckBox checked={isOn} label={text("multiple_times_a_day")} status={{}} onChange={choose} />
      </div>
      <LabelButton
        label={text("add_repeat_time")}
        icon="add_circle"
        disabled={!isEnabled(schedule)}
        onPress={add}
      />
      {schedule.extraTimes.map((entry, place) => (
        <ExtraTimeRow key={place} place={place} entry={entry} days={days} holder={holder} />
      ))}
    </>
  );
}

interface ExtraTimeRowProps {
  place: number;
  entry: WeekNotifyEntry;
  /** The chosen days. */
  days: readonly number[];
  holder: WeeklyReminderHolder;
}

function ExtraTimeRow({ place, entry, days, holder }: ExtraTimeRowProps) {
  const { weekday, time } = entry;
  const change = (changed?: Partial<WeekNotifyEntry>) =>
    holder.change(changeExtraTime(holder.state.settings, entry, changed));
  const changeDay = async () => {
    const [chosen] = (await showWeekdayPicker({ selected: [weekday!], allowed: days, required: true })) ?? [];
    if (chosen) change({ weekday: chosen });
  };
  const changeTime = async () => {
    const chosen = await showTimePicker(time);
    if (chosen) change({ time: chosen });
  };
  const day = weekdayEntries().find((each) => each.weekday === weekday);
  return (
    <div className={styles.time}>
      <span className={styles.name}>{text("time", spellNumberInAppLanguage(place + 1))}</span>
      <LabelButton
        label={day?.fullName ?? text("daily")}
        icon={day && "arrow_down"}
        iconSize={14}
        iconAtEnd
        disabled={!day}
        onPress={changeDay}
      />
      <LabelButton
        label={formatTimeOfDayByPattern(time)}
        icon="arrow_down"
        iconSize={14}
        iconAtEnd
        onPress={changeTime}
      />
      <IconButton icon="delete_2" size={18} label={text("delete")} onPress={() => change()} />
    </div>
  );
}
