import { useState } from "react";
import { text } from "../../../l10n/texts";
import { Collapse } from "../../../ui/controls/collapse";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { occasionLines } from "../occasion_lines";
import type { OccasionMonthGroup } from "./group_occasions_by_month";
import styles from "./occasion_month_card.module.css";

/** A month with the number of its days that have occasions; a tap opens them. */
export function OccasionMonthCard({ group: { name, days } }: { group: OccasionMonthGroup }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <section>
      <Pressable
        className={styles.header}
        radius={20}
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
      >
        <Icon name="calendar" size={20} color="var(--accent-text)" />
        <strong>{name}</strong>
        {days.length} {text("special_occasion")}
        <span className={styles.arrow}>
          <Icon name="arrow_down" size={18} />
        </span>
      </Pressable>
      <Collapse open={isOpen} inCard>
        <div className={styles.days}>
          {days.map(({ day, name, occasions }) => (
            <div key={day} className={styles.day}>
              <h3 data-holiday={occasions.some(({ isHoliday }) => isHoliday) || undefined}>{name}</h3>
              <ul>
                {occasions.map(({ id, name: occasion, isHoliday }) =>
                  occasionLines(occasion).map((line, place) => (
                    <li key={`${id} ${place}`} data-holiday={isHoliday || undefined}>
                      {line}
                    </li>
                  )),
                )}
              </ul>
            </div>
          ))}
        </div>
      </Collapse>
    </section>
  );
}
