import { useState } from "react";
import type { ClockTime } from "../../dates/clock_time";
import { text } from "../../l10n/texts";
import { showAppDialog } from "../feedback/show_dialog";
import { TitledDialog } from "../feedback/titled_dialog";
import { useRoute } from "../screen/route_context";
import styles from "./time_picker.module.css";
import { Wheel } from "./wheel";

const midnight: ClockTime = { hour: 0, minute: 0, second: 0 };

/** Lets the user set a time of day. Gives nothing when he leaves without confirming. */
export const showTimePicker = (initial = midnight): Promise<ClockTime | undefined> =>
  showAppDialog<ClockTime>(() => <TimePicker initial={initial} />).closed;

function TimePicker({ initial }: { initial: ClockTime }) {
  const dialog = useRoute<ClockTime>();
  const [time, setTime] = useState(initial);
  return (
    <TitledDialog
      title={text("set_schedule_time")}
      icon="clock"
      actionLabel={text("confrimSave")}
      onAction={() => dialog.close(time)}
    >
      <div className={styles.wheels}>
        <Wheel
          label={text("hour")}
          count={24}
          value={time.hour}
          onChange={(hour) => setTime((now) => ({ ...now, hour }))}
        />
        <Wheel
          label={text("minutes")}
          count={60}
          value={time.minute}
          onChange={(minute) => setTime((now) => ({ ...now, minute }))}
        />
      </div>
    </TitledDialog>
  );
}
