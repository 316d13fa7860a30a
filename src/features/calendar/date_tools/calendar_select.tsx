import type { CalendarSystem } from "../../../dates/calendar_system";
import { text } from "../../../l10n/texts";
import { Select } from "../../../ui/inputs/select";

interface CalendarSelectProps {
  value: CalendarSystem;
  onChange: (system: CalendarSystem) => void;
}

export const CalendarSelect = ({ value, onChange }: CalendarSelectProps) => (
  <Select<CalendarSystem>
    label={text("calendar_type")}
    look="beside"
    options={[
      { value: "Shamsi", label: text("solar_hijri") },
      { value: "Gregorian", label: text("gregorian") },
      { value: "Hijri", label: text("lunar_hijri") },
    ]}
    value={value}
    onChange={onChange}
  />
);
