import { calendarMonthNameTable } from "../../../dates/calendar_names";
import { calendars } from "../../../dates/calendars";
import { text } from "../../../l10n/texts";
import { Text } from "../../../ui/controls/text";
import { Select } from "../../../ui/inputs/select";
import { TextField } from "../../../ui/inputs/text_field";
import { type BirthdayEntry, birthdayOfEntry } from "../records/birthday_entry";
import styles from "./birthday_field.module.css";

interface BirthdayFieldProps {
  value: BirthdayEntry;
  onChange: (value: BirthdayEntry) => void;
  error?: string;
}

/** Day, month and year side by side. The day is empty and red while the month has no such day. */
export function BirthdayField({ value: birthday, onChange, error }: BirthdayFieldProps) {
  const { system, year = 1, month, day } = birthday;
  const days = Array.from({ length: calendars[system].daysInMonth(year, month) }, (_, place) => place + 1);
  const months = calendarMonthNameTable(system).map((label, place) => ({ label, value: place + 1 }));
  return (
    <fieldset className={styles.birthday} aria-label={text("date_of_birth")}>
      <Text as="span" color="title">
        {text("date_of_birth")}
      </Text>
      <div className={styles.parts}>
        <Select
          label={text("day")}
          look="outlined"
          height={64}
          options={days.map((value) => ({ value, label: String(value) }))}
          value={day}
          error={Boolean(error) || !birthdayOfEntry(birthday)}
          onChange={(chosen) => onChange({ ...birthday, day: chosen })}
        />
        <Select
          label={text("month")}
          look="outlined"
          height={64}
          options={months}
          value={month}
          onChange={(chosen) => onChange({ ...birthday, month: chosen })}
        />
        <TextField
          label={text("year")}
          value={birthday.year === undefined ? "" : String(birthday.year)}
          digits
          maxLength={4}
          onChange={(digits) => onChange({ ...birthday, year: digits === "" ? undefined : Number(digits) })}
        />
      </div>
      {error && (
        <Text size={10} color="var(--error-text)">
          {error}
        </Text>
      )}
    </fieldset>
  );
}
