import styles from "./day_number.module.css";

interface DayNumberProps {
  day: number;
  isToday: boolean;
  isChosen: boolean;
  isHoliday?: boolean;
  /** For one that cannot be chosen. */
  faded?: boolean;
}

/** A day of the month as calendars draw it. */
export const DayNumber = ({ day, isToday, isChosen, isHoliday, faded }: DayNumberProps) => (
  <span
    className={styles.day}
    data-today={isToday || undefined}
    data-chosen={isChosen || undefined}
    data-holiday={isHoliday || undefined}
    data-faded={faded || undefined}
  >
    {day}
  </span>
);
