import { useState } from "react";
import { type CalendarDate, initCalendarDate } from "../../dates/calendar_date";
import { formatTimeOfDayByPattern } from "../../dates/clock_time";
import { type DateEntry, dateEntryOf } from "../../dates/date_entry";
import { formatCalendarDatePattern, formatLongDateTime } from "../../dates/format_calendar_date";
import type { MonthYear } from "../../dates/month_year";
import { GradientButton } from "../../ui/controls/gradient_button";
import { DateField } from "../../ui/dates/date_field";
import { DateRange } from "../../ui/dates/date_range";
import { DayNumber } from "../../ui/dates/day_number";
import { MonthPager } from "../../ui/dates/month_pager";
import { showDatePicker } from "../../ui/dates/show_date_picker";
import { showDateTimePicker } from "../../ui/dates/show_date_time_picker";
import { showTimePicker } from "../../ui/dates/show_time_picker";
import { showWeekdayPicker } from "../../ui/dates/show_weekday_picker";
import { type ReaderFonts, showFontDialog } from "../../ui/font_settings/show_font_dialog";
import type { SampleGroup } from "../sample_group";

function ResultButton({ label, open }: { label: string; open: () => Promise<string> }) {
  const [result, setResult] = useState("");
  return (
    <>
      <GradientButton label={label} onPress={async () => setResult(await open())} />
      <output>{result}</output>
    </>
  );
}

function DateFieldSample() {
  const [entry, setEntry] = useState<DateEntry>(dateEntryOf(initCalendarDate("Shamsi", 1403, 12, 30)));
  return <DateField title="تاریخ تولد" value={entry} onChange={setEntry} />;
}

function DateTimePickerSample() {
  const [moment, setMoment] = useState<CalendarDate>();
  return (
    <ResultButton
      label="تاریخ یادآوری"
      open={async () => {
        const chosen = await showDateTimePicker("تاریخ یادآوری", moment);
        if (chosen) setMoment(chosen);
        return chosen ? formatLongDateTime(chosen) : "-";
      }}
    />
  );
}

const spring: MonthYear = { year: 1405, month: 1 };

/** Three months with a span of days in them that begins before and ends after. */
function MonthPagerSample() {
  const [month, setMonth] = useState(spring);
  return (
    <MonthPager
      system="Shamsi"
      month={month}
      onMonth={setMonth}
      firstMonth={spring}
      monthCount={3}
      renderDay={({ day }) => (
        <DayNumber
          day={day}
          isToday={day === 4}
          isChosen={day === 12}
          isHoliday={day % 7 === 0 || day === 4 || day === 12}
          faded={day < 4}
        />
      )}
      renderEdge={(side) => <small>{side === "before" ? "قبل" : "بعد"}</small>}
    />
  );
}

const tell = (date: CalendarDate | undefined) => (date ? formatCalendarDatePattern(date, "yyyy/MM/dd") : "-");

const translation = { fontFamily: "YekanBakh", fontSize: 14, fontWeight: 400 };
const arabicText = { fontFamily: "NaskhQurani", fontSize: 20, fontWeight: 400 };

function FontSample({ fonts: initial }: { fonts: ReaderFonts }) {
  const [fonts, setFonts] = useState(initial);
  const { fontFamily, fontSize, fontWeight, palette = "palette1" } = fonts.text;
  return (
    <>
      <p data-text-palette={palette} style={{ fontFamily, fontSize, fontWeight, color: "var(--text-first)" }}>
        سلام بر مهدی
      </p>
      <GradientButton
        label="تنظیمات فونت"
        onPress={() => void showFontDialog({ fonts, onChange: setFonts, onSave: setFonts })}
      />
    </>
  );
}

export const samples: SampleGroup = {
  DateRange: () => (
    <DateRange start={initCalendarDate("Shamsi", 1404, 1, 1)} end={initCalendarDate("Shamsi", 1404, 2, 9)} />
  ),
  DateField: DateFieldSample,
  MonthPager: MonthPagerSample,
  DatePicker: () => (
    <ResultButton
      label="انتخاب تاریخ"
      open={async () => tell(await showDatePicker({ title: "تاریخ پایان" }))}
    />
  ),
  DateTimePicker: DateTimePickerSample,
  TimePicker: () => (
    <ResultButton
      label="انتخاب زمان"
      open={async () => {
        const time = await showTimePicker({ hour: 7, minute: 5, second: 0 });
        return time ? formatTimeOfDayByPattern(time) : "-";
      }}
    />
  ),
  WeekdayPicker: () => (
    <ResultButton
      label="انتخاب روز"
      open={async () => String(await showWeekdayPicker({ selected: [6, 7], multiple: true, required: true }))}
    />
  ),
  FontDialog: () => <FontSample fonts={{ text: translation }} />,
  TwoFontsDialog: () => <FontSample fonts={{ text: translation, arabicText }} />,
};
