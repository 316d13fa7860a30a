import { calendarMonthNameTable } from "../../dates/calendar_names";
import { calendars } from "../../dates/calendars";
import type { DateEntry } from "../../dates/date_entry";
import { text } from "../../l10n/texts";
import { Text } from "../controls/text";
import { Select } from "../inputs/select";
import { TextField } from "../inputs/text_field";
import styles from "./date_field.module.css";

interface DateFieldProps {
  /** Stands above. */
  title?: string;
  value: DateEntry;
  onChange: (value: DateEntry) => void;
  error?: string;
  /** To choose the year from. Without them it is typed. */
  years?: readonly number[];
}

const countTo = (last: number) => Array.from({ length: last }, (_, place) => place + 1);
const numberOption = (value: number) => ({ value, label: String(value) });

/** Day, month and year side by side. The day is empty and red while the month has no such day. */
export function DateField({ title, value: entry, onChange, error, years }: DateFieldProps) {
  const { system, year, month, day } = entry;
  const days = calendars[system].daysInMonth(year ?? 1, month);
  const months = calendarMonthNameTable(system).map((label, place) => ({ label, value: place + 1 }));
  return (
    <fieldset className={styles.date} aria-label={title}>
      {title && (
        <Text as="span" color="title">
          {title}
        </Text>
      )}
      <div className={styles.parts}>
        <Select
          label={text("day")}
          look="outlined"
          height={64}
          options={countTo(days).map(numberOption)}
          value={day}
          error={Boolean(error) || day > days}
          onChange={(chosen) => onChange({ ...entry, day: chosen })}
        />
        <Select
          label={text("month")}
          look="outlined"
          height={64}
          options={months}
          value={month}
          onChange={(chosen) => onChange({ ...entry, month: chosen })}
        />
        {years ? (
          <Select
            label={text("year")}
            look="outlined"
            height={64}
            options={years.map(numberOption)}
            value={year}
            onChange={(chosen) => onChange({ ...entry, year: chosen })}
          />
        ) : (
          <TextField
            label={text("year")}
            value={year === undefined ? "" : String(year)}
            digits
            // It is full, and what is typed would find no room: also after a second tap, which would unmark it.
            onClick={({ currentTarget }) => currentTarget.select()}
            // Where a marked text is tapped, Safari's engine would unmark it after the click.
            onMouseUp={(event) => event.preventDefault()}
            onChange={(digits) => {
              if (digits === "") onChange({ ...entry, year: undefined });
              else if (/^[1-9]\d{0,3}$/.test(digits)) onChange({ ...entry, year: Number(digits) });
            }}
          />
        )}
      </div>
      {error && (
        <Text size={10} color="var(--error-text)">
          {error}
        </Text>
      )}
    </fieldset>
  );
}
