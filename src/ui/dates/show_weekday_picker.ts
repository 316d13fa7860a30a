import { weekdayEntries } from "../../dates/weekdays";
import { text } from "../../l10n/texts";
import { showOptionsDialog } from "../inputs/show_options_dialog";

interface WeekdayPickerOptions {
  /** Days are counted from 1 for Monday to 7 for Sunday. */
  selected?: readonly number[];
  /** The days that may be chosen; all of them when left out. */
  allowed?: readonly number[];
  multiple?: boolean;
  /** Whether at least one day has to be chosen. */
  required?: boolean;
}

/** Lets the user choose days of the week. Gives nothing when he leaves without confirming. */
export const showWeekdayPicker = ({ selected, allowed, multiple, required }: WeekdayPickerOptions = {}) =>
  showOptionsDialog({
    title: text("set_weekdays"),
    icon: "calendar",
    options: weekdayEntries().map(({ weekday, fullName }) => ({
      value: weekday,
      label: fullName,
      disabled: allowed && !allowed.includes(weekday),
    })),
    chosen: selected,
    isSingle: !multiple,
    required,
  });
