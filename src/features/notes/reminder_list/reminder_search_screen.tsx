import { text } from "../../../l10n/texts";
import type { ReminderPeriod } from "../data/reminder_periods";
import { SearchScreen } from "../search_screen";
import { FoundReminders } from "./found_reminders";

export const ReminderSearchScreen = ({ args: period }: { args: ReminderPeriod }) => (
  <SearchScreen title={text("search_reminder")}>
    {(wanted) => wanted && <FoundReminders key={wanted} wanted={wanted} period={period} />}
  </SearchScreen>
);
