/*
 * Shows the reader's parts: a full reading screen over 300 numbered rows, the settings rows and a
 * passage. `Reader` keeps the view type and font size, picks one of two groupings of the same
 * rows, and hands the result of `useReading` to both the text and the bar, so these two work on
 * one reading.
 */
import { useCallback, useState } from "react";
import { appNavigator } from "../../core/navigation/navigation";
import { Banner } from "../../ui/controls/banner";
import { GradientButton } from "../../ui/controls/gradient_button";
import { HomeMenu } from "../../ui/controls/home_menu";
import { ToolButton } from "../../ui/controls/tool_button";
import type { PageViewType } from "../../ui/reader/page_view_type";
import { PageViewTypeChoice } from "../../ui/reader/page_view_type_choice";
import { Passage, PassageSign } from "../../ui/reader/passage";
import { ReaderScreen } from "../../ui/reader/reader_screen";
import { ReaderText } from "../../ui/reader/reader_text";
import { ReadingBar } from "../../ui/reader/reading_bar";
import { RecitationChoiceRow } from "../../ui/reader/recitation_choice_row";
import { useReading } from "../../ui/reader/use_reading";
import { NightModeRow } from "../../ui/settings/night_mode_row";
import type { SampleGroup } from "../sample_group";

const rows = Array.from({ length: 300 }, (_, row) => row);
const rowsOnPage = 20;
/**
 * Both groupings are made once outside the component, so their identity does not change between
 * renders.
 */
const onePage = [rows];
/**
 * Gives 300 / 20 = 15 pages; page 6, counted from 0, holds rows 120 to 139 and so the opening row
 * 123. The row count must stay a multiple of 20, since the length is not rounded.
 */
const manyPages = Array.from({ length: rows.length / rowsOnPage }, (_, page) =>
  rows.slice(page * rowsOnPage, (page + 1) * rowsOnPage),
);

/** Three hundred rows of very different heights, opened at the one with the number 123. */
function Reader() {
  const [view, setView] = useState<PageViewType>("Scrollable");
  const [size, setSize] = useState(14);
  const [left, setLeft] = useState(0);
  const hasPages = view === "PageByPage";
  const pages = hasPages ? manyPages : onePage;
  // The number that comes back through `setLeft` is shown in the banner's title.
  const reading = useReading(pages, 123, setLeft);
  // The function changes only with the font size, the one value from outside that it reads. Text
  // is repeated 1 to 12 times: row 0 once, row 1 eight times, row 123 ten times.
  const renderRow = useCallback(
    (row: number) => (
      <p style={{ padding: "8px 12px", fontSize: size }}>
        <b>{row}</b> {"متنی که در یک یا چند سطر خوانده می‌شود، ".repeat(1 + ((row * 7) % 12))}
      </p>
    ),
    [size],
  );
  return (
    <ReaderScreen
      heading={
        <Banner colors={["#0a985e", "#00ba67"]} tint="#12e598" title={`سیصد سطر، ${left}`} centerTitle />
      }
      onOpenSettings={() => setView(hasPages ? "Scrollable" : "PageByPage")}
      menu={<HomeMenu />}
      tools={<ToolButton icon="document_2" label="فونت" onPress={() => setSize(size === 14 ? 24 : 14)} />}
    >
      <ReaderText reading={reading} pages={pages} rowKey={String} renderRow={renderRow} />
      <ReadingBar reading={reading} hasPages={hasPages} />
    </ReaderScreen>
  );
}

function Settings() {
  const [view, setView] = useState<PageViewType>("Scrollable");
  // Starts at the second reciter, whose name is the long one.
  const [reciter, setReciter] = useState(1);
  return (
    <div style={{ display: "grid", gap: 15 }}>
      <NightModeRow />
      <PageViewTypeChoice title="نوع نمایش" book="quran" value={view} onChange={setView} />
      {[
        "قاری نمونه",
        "کسی با نامی بسیار بلند که در دو سطر هم جا نمی‌شود و در پایان سطر دوم بریده خواهد شد",
      ].map((name, place) => (
        <RecitationChoiceRow
          key={name}
          name={name}
          selected={reciter === place}
          onSelect={() => setReciter(place)}
          onDownload={() => {}}
        />
      ))}
    </div>
  );
}

const font = { fontFamily: "NaskhQurani", fontSize: 18, fontWeight: 400 };

function Passages() {
  // Twenty repeats make the text far longer than the three lines allowed; asking for the rest
  // swaps in a short message, which proves that the callback ran.
  const [message, setMessage] = useState("شرح نمونه در چند سطر. ".repeat(20));
  return (
    <Passage
      arabicText="نص تجريبي باللغة العربية في سطر واحد"
      arabicFont={font}
      sign={<PassageSign>۱</PassageSign>}
      translation="ترجمهٔ نمونه"
      exegesis={message}
      exegesisLines={3}
      onShowExegesis={() => setMessage("همهٔ شرح باز شد.")}
      font={{ ...font, fontFamily: "YekanBakh", fontSize: 13 }}
    />
  );
}

export const samples: SampleGroup = {
  Passage: Passages,
  // The reader is built when the button is pressed, and `void` drops what `open` returns because
  // no result is awaited.
  Reader: () => (
    <GradientButton
      label="خواندن متن"
      onPress={() => void appNavigator().open("dialog", "reader", () => <Reader />)}
    />
  ),
  ReaderSettings: Settings,
};
