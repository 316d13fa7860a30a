import { useState } from "react";
import { todayInUserCalendar } from "../../../dates/calendar_date_time";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { weekdayEntries } from "../../../dates/weekdays";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Heading } from "../../../ui/controls/heading";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { Text } from "../../../ui/controls/text";
import { showDateTimePicker } from "../../../ui/dates/show_date_time_picker";
import { showBottomSheet } from "../../../ui/feedback/bottom_sheet";
import { ChoiceTiles } from "../../../ui/inputs/choice_tiles";
import { TextField } from "../../../ui/inputs/text_field";
import { useNumber } from "../../../ui/inputs/use_number";
import { useRoute } from "../../../ui/screen/route_context";
import { isRepeatRuleValid, newRepeatRule, type RepeatRule } from "../records/repeat_rule";
import styles from "./repeat_sheet.module.css";

/** Lets the user set how a reminder repeats. Gives nothing when he leaves without saving. */
export const showRepeatSheet = (rule = newRepeatRule): Promise<RepeatRule | undefined> =>
  showBottomSheet<RepeatRule>(() => <RepeatSheet initial={rule} />, {
    label: text("repeat_settings"),
    opensAt: "content",
  }).closed;

function RepeatSheet({ initial }: { initial: RepeatRule }) {
  const sheet = useRoute<RepeatRule>();
  const [rule, setRule] = useState(initial);
  const { mode, end, endsAt, weekdays, times } = rule;
  const change = (entries: Partial<RepeatRule>) => setRule({ ...rule, ...entries });
  const timesField = useNumber(times, (times) => change({ times }));
  const toggle = (day: number) =>
    change({
      weekdays: weekdays.includes(day)
        ? weekdays.filter((other) => other !== day)
        : [...weekdays, day].sort((one, other) => one - other),
    });
  const chooseEnd = async () => {
    // Whoever only chooses a day means all of it.
    const endOfToday = { ...todayInUserCalendar(), hour: 23, minute: 59 };
    const chosen = await showDateTimePicker(text("select_date_time"), endsAt ?? endOfToday);
    if (chosen) change({ endsAt: chosen });
  };
  return (
    <div className={styles.sheet}>
      <Heading icon="refresh" size={16}>
        {text("repeat_settings")}
      </Heading>
      <Text color="muted">{text("repeat_type")}</Text>
      <ChoiceTiles
        label={text("repeat_type")}
        height={50}
        radius={15}
        choices={[
          { value: "daily", label: text("every_day") },
          { value: "weekly", label: text("every_week") },
        ]}
        value={mode}
        onChange={(chosen) => change({ mode: chosen as RepeatRule["mode"], weekdays: [] })}
      />
      {mode === "weekly" && (
        <div className={styles.weekdays}>
          {weekdayEntries().map(({ fullName, shortName }, day) => (
            <Pressable
              key={fullName}
              className={styles.weekday}
              aria-label={fullName}
              aria-pressed={weekdays.includes(day)}
              onPress={() => toggle(day)}
            >
              {shortName}
            </Pressable>
          ))}
        </div>
      )}
      <Text color="muted">{text("end")}</Text>
      <ChoiceTiles
        label={text("end")}
        height={50}
        radius={15}
        choices={[
          { value: "forever", label: text("forever") },
          { value: "endDate", label: text("until_date") },
          { value: "repeatNumber", label: text("after_1") },
        ]}
        value={end}
        onChange={(chosen) =>
          change({ end: chosen as RepeatRule["end"], endsAt: undefined, times: undefined })
        }
      />
      {end === "endDate" && (
        <Pressable className={styles.end} radius={15} background="var(--field-fill)" onPress={chooseEnd}>
          <Icon name="calendar" size={20} color="var(--accent-teal)" />
          {endsAt
            ? formatCalendarDatePattern(endsAt, "EEEE yyyy/MM/dd  H:mm")
            : text("select_date_and_time1")}
        </Pressable>
      )}
      {end === "repeatNumber" && <TextField {...timesField} label={text("repeat")} digits maxLength={3} />}
      <Text color="muted">{text("repeat_stays_here")}</Text>
      <GradientButton
        label={text("save_settings")}
        disabled={!isRepeatRuleValid(rule)}
        onPress={() => sheet.close(rule)}
      />
    </div>
  );
}
