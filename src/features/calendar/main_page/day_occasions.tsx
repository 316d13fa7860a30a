import type { PlacedOccasion } from "../../../dates/calendar_occasion";
import { text } from "../../../l10n/texts";
import { occasionLines } from "../occasion_lines";
import styles from "./day_occasions.module.css";

interface DayOccasionsProps {
  /** Nothing while they load. */
  occasions: readonly PlacedOccasion[] | undefined;
  /** On the calendar's blue in place of a card. */
  tinted?: boolean;
}

export function DayOccasions({ occasions, tinted }: DayOccasionsProps) {
  return (
    <ul className={styles.occasions} data-tinted={tinted || undefined}>
      {occasions?.length === 0 && <li>{text("not_have_event")}</li>}
      {occasions?.map(({ id, name, isHoliday }) =>
        occasionLines(name).map((line, place) => (
          <li key={`${id} ${place}`} data-holiday={isHoliday || undefined}>
            {line}
          </li>
        )),
      )}
    </ul>
  );
}
