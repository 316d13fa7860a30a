import { useEffect, useRef } from "react";
import type { CalendarDate } from "../../../dates/calendar_date";
import { convertDateToCalendarSystem } from "../../../dates/calendar_date";
import { text } from "../../../l10n/texts";
import styles from "./occultation_counter.module.css";
import { occultationDuration } from "./occultation_duration";

/** How long the occultation has lasted, to the hundredth of a second. */
export function OccultationCounter({ today }: { today: CalendarDate }) {
  const { years, months, days } = occultationDuration(convertDateToCalendarSystem(today, "Hijri"));
  const clock = useRef<HTMLDListElement>(null);
  useEffect(() => runClock(clock.current!), []);
  const cells: readonly [label: string, value?: number][] = [
    [text("years"), years],
    [text("months"), months],
    [text("days"), days],
    [text("hours")],
    [text("minutes")],
    [text("seconds")],
    [text("milliseconds")],
  ];
  return (
    <dl ref={clock} className={styles.counter}>
      {cells.map(([label, value]) => (
        <div key={label}>
          <dt>{label}</dt>
          <dd>{value}</dd>
        </div>
      ))}
    </dl>
  );
}

/** Writes the time of day into the last four cells, at each frame in which they can be seen. */
function runClock(counter: HTMLElement): () => void {
  const cells = [...counter.querySelectorAll("dd")].slice(-4);
  let frame = 0;
  const write = () => {
    const now = new Date();
    const parts = [
      now.getHours(),
      now.getMinutes(),
      now.getSeconds(),
      Math.floor(now.getMilliseconds() / 10),
    ];
    for (const [place, part] of parts.entries()) cells[place]!.textContent = String(part).padStart(2, "0");
    frame = requestAnimationFrame(write);
  };
  const sight = new IntersectionObserver(([entry]) => {
    cancelAnimationFrame(frame);
    if (entry!.isIntersecting) write();
  });
  sight.observe(counter);
  return () => {
    sight.disconnect();
    cancelAnimationFrame(frame);
  };
}
