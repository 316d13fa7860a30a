import { useState } from "react";
import { weekdayEntries } from "../../dates/weekdays";
import { text } from "../../l10n/texts";
import { showAppDialog } from "../feedback/show_dialog";
import { TitledDialog } from "../feedback/titled_dialog";
import { showToastMessage } from "../feedback/toast";
import { CheckBox } from "../inputs/check_box";
import { useRoute } from "../screen/route_context";
import styles from "./weekday_picker.module.css";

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
export const showWeekdayPicker = (
  options: WeekdayPickerOptions = {},
): Promise<readonly number[] | undefined> =>
  showAppDialog<readonly number[]>(() => <WeekdayPicker {...options} />).closed;

function WeekdayPicker({ selected = [], allowed, multiple, required }: WeekdayPickerOptions) {
  const dialog = useRoute<readonly number[]>();
  const [days, setDays] = useState(selected);
  const toggle = (day: number) => {
    if (!multiple) setDays([day]);
    else setDays(days.includes(day) ? days.filter((other) => other !== day) : [...days, day]);
  };
  const confirm = () => {
    if (required && days.length === 0) showToastMessage(text("no_option_selected"));
    else dialog.close(days);
  };
  return (
    <TitledDialog
      title={text("set_weekdays")}
      icon="calendar"
      actionLabel={text("confrimSave")}
      onAction={confirm}
    >
      <div className={styles.days}>
        {weekdayEntries().map(({ weekday, fullName }) => (
          <CheckBox
            key={weekday}
            checked={days.includes(weekday)}
            disabled={allowed && !allowed.includes(weekday)}
            offFill="var(--card-surface)"
            onChange={() => toggle(weekday)}
          >
            {fullName}
          </CheckBox>
        ))}
      </div>
    </TitledDialog>
  );
}
