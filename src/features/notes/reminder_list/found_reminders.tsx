import { LoadedView } from "../../../ui/feedback/loaded_view";
import { List } from "../../../ui/lists/list";
import { addNextTimes, type ReminderPeriod, remindersOfPeriod } from "../data/reminder_periods";
import { searchReminders } from "../data/reminder_store";
import { useLiveRows } from "../data/use_live_rows";
import { notePlaceholders } from "../notes_list/notes_list_screen";
import { Results } from "../results";
import { ReminderCard } from "./reminder_card";

interface FoundRemindersProps {
  wanted: string;
  period?: ReminderPeriod;
}

/** The reminders of a period that hold a text. Another text needs another `key`. */
export function FoundReminders({ wanted, period = "all" }: FoundRemindersProps) {
  const reminders = useLiveRows(async () => {
    const { upcoming, past } = remindersOfPeriod(addNextTimes(await searchReminders(wanted)), period);
    return [...upcoming, ...past];
  });
  return (
    <LoadedView holder={reminders} placeholder={notePlaceholders}>
      {(found) => (
        <Results wanted={wanted} count={found.length}>
          <List
            items={found}
            itemKey={({ id }) => id}
            renderItem={(reminder) => <ReminderCard reminder={reminder} period={period} />}
            gap={12}
            inset={22}
            rowHeight={130}
          />
        </Results>
      )}
    </LoadedView>
  );
}
