import type { CSSProperties } from "react";
import { todayInUserCalendar } from "../../../dates/calendar_date_time";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { IconButton } from "../../../ui/controls/icon_button";
import { DatesCard } from "../../../ui/dates/dates_card";
import type { AzanAlarm, AzanAlarmType } from "./azan_alarm";
import styles from "./azan_screen.module.css";

/** From the top of the sky to its end, and what the card with the dates is made of. */
const skies: Record<AzanAlarmType, { sky: [string, string]; card: [string, string] }> = {
  morningAzan: { sky: ["#3ca3fa", "#3c386d"], card: ["#42cfc6", "#6c72f0"] },
  middayAzan: { sky: ["#3c386d", "#3ca3fa"], card: ["#43ccc7", "#6c72f0"] },
  nightAzan: { sky: ["#201e3b", "#373462"], card: ["#17938cbf", "#293e88e6"] },
  reminder: { sky: ["#7f4cff", "#3cdbc0"], card: ["#ffffff33", "#ffffff1a"] },
};

/** What an alarm shows at prayer time, or some minutes before it. */
export function AzanScreen({ alarm, onClose }: { alarm: AzanAlarm; onClose: () => void }) {
  const { sky, card } = skies[alarm.type];
  return (
    <main className={styles.screen} style={{ "--sky-top": sky[0], "--sky-end": sky[1] } as CSSProperties}>
      <div className={styles.bar}>
        <IconButton icon="close" label={text("close")} color="#fff" onPress={onClose} />
      </div>
      <DatesCard date={todayInUserCalendar()} colors={card} />
      <div className={styles.title}>
        {alarm.type === "reminder" && <strong className={styles.minutes}>{alarm.minutesLeft}</strong>}
        <h1>
          <Icon name="layer" size={30} />
          {alarm.title}
          <Icon name="layer" size={30} />
        </h1>
        <p>{alarm.city}</p>
      </div>
      <img className={styles.horizon} src="/images/azan_horizon.svg" alt="" />
    </main>
  );
}
