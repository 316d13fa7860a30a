import { type ReactNode, useEffect, useState } from "react";
import { type CalendarDate, convertDateToCalendarSystem } from "../../../dates/calendar_date";
import { currentClockTime } from "../../../dates/clock_time";
import { text } from "../../../l10n/texts";
import styles from "./occultation_counter.module.css";
import { occultationDuration } from "./occultation_duration";

const twoDigits = (value: number) => String(value).padStart(2, "0");

/** How long the occultation has lasted, to the hundredth of a second. */
export function OccultationCounter({ today }: { today: CalendarDate }) {
  const { years, months, days } = occultationDuration(convertDateToCalendarSystem(today, "Hijri"));
  const { hour, minute, second } = useClock();
  return (
    <dl className={styles.counter}>
      <Cell label={text("years")}>{years}</Cell>
      <Cell label={text("months")}>{months}</Cell>
      <Cell label={text("days")}>{days}</Cell>
      <Cell label={text("hours")}>{twoDigits(hour)}</Cell>
      <Cell label={text("minutes")}>{twoDigits(minute)}</Cell>
      <Cell label={text("seconds")}>{twoDigits(second)}</Cell>
      <Cell label={text("milliseconds")}>
        <Hundredths />
      </Cell>
    </dl>
  );
}

const Cell = ({ label, children }: { label: string; children: ReactNode }) => (
  <div>
    <dt>{label}</dt>
    <dd>{children}</dd>
  </div>
);

/** The time of day, told anew with each second. */
function useClock() {
  const [time, setTime] = useState(currentClockTime);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const follow = () => {
      setTime(currentClockTime());
      timer = setTimeout(follow, 1000 - (Date.now() % 1000));
    };
    follow();
    return () => clearTimeout(timer);
  }, []);
  return time;
}

const hundredths = Array.from({ length: 100 }, (_, value) => twoDigits(value)).join("\n");

/** All of them in a column, which runs past by an animation: a hundred redraws a second would hold up the page. */
function Hundredths() {
  const [passed] = useState(() => Date.now() % 1000);
  return (
    <span className={styles.hundredths} style={{ animationDelay: `-${passed}ms` }} aria-hidden="true">
      {hundredths}
    </span>
  );
}
