import { useEffect } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { languageCalendarDates } from "../../../dates/language_calendar_dates";
import { text } from "../../../l10n/texts";
import { CreateButton } from "../../../ui/controls/create_button";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { IconButton } from "../../../ui/controls/icon_button";
import { Pressable } from "../../../ui/controls/pressable";
import { useToday } from "../../../ui/dates/use_today";
import { WrittenDate } from "../../../ui/dates/written_date";
import { CheckBox } from "../../../ui/inputs/check_box";
import { Row } from "../../../ui/lists/row";
import { Screen } from "../../../ui/screen/screen";
import { useHolderState } from "../../../ui/screen/use_holder";
import { countReminders } from "../data/count_reminders";
import { noteNotifications } from "../data/notifications";
import type { ReminderPeriod } from "../data/reminder_periods";
import { areNotesRinging, switchNotes } from "../data/switch_notes";
import { useLiveRows } from "../data/use_live_rows";
import { syncNotesAndReminders } from "../sync/start_sync";
import styles from "./notes_and_reminders_screen.module.css";

const tiles = (): readonly { period: ReminderPeriod; icon: IconName; label: string }[] => [
  { period: "today", icon: "sun", label: text("today") },
  { period: "week", icon: "week", label: text("this_week") },
  { period: "month", icon: "month", label: text("this_month") },
  { period: "all", icon: "chart", label: text("all_time") },
];

/** The way to all notes and reminders. Those of the user's other phones come while it is open. */
export function NotesAndRemindersScreen() {
  const holder = useLiveRows(countReminders);
  const counts = useHolderState(holder);
  useHolderState(noteNotifications().enabledNotifier);
  const rings = areNotesRinging();
  const [main, second] = languageCalendarDates(useToday());
  useEffect(() => {
    void holder.load();
    void syncNotesAndReminders(true);
    return () => void syncNotesAndReminders();
  }, [holder]);

  return (
    <Screen
      title={text("reminder_and_note")}
      actions={
        <IconButton
          icon="search"
          size={24}
          label={text("search_in_notes_reminders")}
          onPress={() => pushScreenRoute("NotesRemindersSearchScreen")}
        />
      }
      footer={
        <CreateButton
          label={text("add")}
          entries={[
            {
              label: text("new_note"),
              icon: "schedule",
              onSelect: () => void pushScreenRoute("NewNoteScreen"),
            },
            {
              label: text("create_reminder"),
              icon: "clock",
              onSelect: () => void pushScreenRoute("ReminderFormScreen"),
            },
          ]}
        />
      }
    >
      <div className={styles.page}>
        <p className={styles.date}>
          <Icon name="calendar" size={22} color="var(--accent-teal)" />
          <strong>{formatCalendarDatePattern(main, "EEEE d MMMM")}</strong>
          <WrittenDate date={second} pattern="EEEE d MMMM" />
        </p>
        <div className={styles.tiles}>
          {tiles().map(({ period, icon, label }) => (
            <Pressable
              key={period}
              className={styles.tile}
              radius={20}
              background="var(--card-surface)"
              onPress={() => pushScreenRoute("ReminderListScreen", period)}
            >
              <Icon name={icon} size={33} color="#7269f2" />
              <span className={styles.label}>
                {label}
                <strong>{counts.status === "success" ? counts.data[period] : "\u00a0"}</strong>
              </span>
            </Pressable>
          ))}
        </div>
        <Row
          title={text("list_of_notes")}
          icon="document_4"
          onPress={() => pushScreenRoute("NotesListScreen")}
        />
        <Row
          title={text("notification_of_notes")}
          icon="notification"
          trailing={<CheckBox checked={rings} />}
          checked={rings}
          onPress={() => switchNotes(!rings)}
        />
      </div>
    </Screen>
  );
}
