import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Chevron } from "../../../ui/controls/chevron";
import { CreateButton } from "../../../ui/controls/create_button";
import { Icon } from "../../../ui/controls/icon";
import { IconButton } from "../../../ui/controls/icon_button";
import { TapCard } from "../../../ui/controls/tap_card";
import { Text } from "../../../ui/controls/text";
import { useDue } from "../../../ui/dates/use_due";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { List } from "../../../ui/lists/list";
import { Screen } from "../../../ui/screen/screen";
import { useHolderState } from "../../../ui/screen/use_holder";
import {
  addNextTimes,
  periodLabel,
  type ReminderPeriod,
  remindersOfPeriod,
  type TimedReminder,
} from "../data/reminder_periods";
import { listReminders } from "../data/reminder_store";
import { useLiveRows } from "../data/use_live_rows";
import { notePlaceholders } from "../notes_list/notes_list_screen";
import { ReminderCard } from "./reminder_card";
import styles from "./reminder_list_screen.module.css";

/** The reminders of a period: those to come, and those that are over. */
export function ReminderListScreen({ args: period }: { args: ReminderPeriod }) {
  const reminders = useLiveRows(async () => remindersOfPeriod(addNextTimes(await listReminders()), period));
  const state = useHolderState(reminders);
  useDue(state.status === "success" ? state.data.upcoming.map(({ time }) => time) : [], reminders.load);
  const isEmpty = state.status !== "success" || state.data.upcoming.length + state.data.past.length === 0;
  return (
    <Screen
      title={`${text("list_of_reminders")} (${periodLabel(period)})`}
      actions={
        !isEmpty && (
          <IconButton
            icon="search"
            size={24}
            label={text("search_reminder")}
            onPress={() => pushScreenRoute("ReminderSearchScreen", period)}
          />
        )
      }
      footer={
        <CreateButton label={text("create_reminder")} onPress={() => pushScreenRoute("ReminderFormScreen")} />
      }
    >
      <LoadedView holder={reminders} placeholder={notePlaceholders}>
        {(found) =>
          isEmpty ? (
            <EmptyView message={text("no_reminder_exists")} />
          ) : (
            <Sections {...found} period={period} />
          )
        }
      </LoadedView>
    </Screen>
  );
}

interface SectionsProps {
  upcoming: readonly TimedReminder[];
  past: readonly TimedReminder[];
  period: ReminderPeriod;
}

/** Both sections are one list, so that it draws only what is in view however many there are. */
function Sections({ upcoming, past, period }: SectionsProps) {
  const [closed, setClosed] = useState<readonly string[]>([]);
  const toggle = (title: string) =>
    setClosed(closed.includes(title) ? closed.filter((other) => other !== title) : [...closed, title]);
  const sections = [
    { title: text("future_reminder"), reminders: upcoming },
    { title: text("past_reminder"), reminders: past },
  ];
  const rows = sections.flatMap(({ title, reminders }) => [
    { title, count: reminders.length },
    ...(closed.includes(title) ? [] : reminders),
  ]);
  return (
    <List
      items={rows}
      itemKey={(row) => ("id" in row ? row.id : row.title)}
      renderItem={(row) =>
        "id" in row ? (
          <ReminderCard reminder={row} period={period} />
        ) : (
          <TapCard
            label={row.title}
            expanded={!closed.includes(row.title) && row.count > 0}
            onPress={() => toggle(row.title)}
          >
            <div className={styles.head}>
              <Icon name="calendar" size={22} color="var(--accent-teal)" />
              <Text as="h2" size={14} weight={700} color="title">
                {row.title}
              </Text>
              <Chevron open={!closed.includes(row.title) && row.count > 0} size={18} />
            </div>
          </TapCard>
        )
      }
      gap={10}
      inset={22}
      rowHeight={130}
    />
  );
}
