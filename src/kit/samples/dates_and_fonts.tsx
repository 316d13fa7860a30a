import { useState } from "react";
import { initCalendarDate } from "../../dates/calendar_date";
import { formatTimeOfDayByPattern } from "../../dates/clock_time";
import { GradientButton } from "../../ui/controls/gradient_button";
import { DateRange } from "../../ui/dates/date_range";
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
