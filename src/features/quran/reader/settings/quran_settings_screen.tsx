import { useState } from "react";
import { serviceRegistry } from "../../../../core/registry/service_registry";
import { SettingsStore } from "../../../../core/settings/settings_store";
import { text } from "../../../../l10n/texts";
import { Disabled } from "../../../../ui/controls/disabled";
import { Text } from "../../../../ui/controls/text";
import { saveFontSettings } from "../../../../ui/font_settings/stored_font_settings";
import { CheckBox } from "../../../../ui/inputs/check_box";
import { Select } from "../../../../ui/inputs/select";
import { Slider } from "../../../../ui/inputs/slider";
import { SliderHead } from "../../../../ui/inputs/slider_head";
import { readAutoScrollSpeed, writeAutoScrollSpeed } from "../../../../ui/reader/auto_scroll_speed";
import { AutoScrollSpeedField } from "../../../../ui/reader/auto_scroll_speed_field";
import { readPageViewType, writePageViewType } from "../../../../ui/reader/page_view_type";
import { PageViewTypeChoice } from "../../../../ui/reader/page_view_type_choice";
import { ReaderSettingsPage } from "../../../../ui/reader/reader_settings_page";
import { useRoute } from "../../../../ui/screen/route_context";
import { SettingsCard } from "../../../../ui/settings/settings_card";
import type { QuranLocation } from "../../records/quran_location";
import type { QuranExegete } from "../load_quran_verses";
import { exegeteKey, readQuranLook, readTafsirFont } from "../quran_look";
import styles from "./quran_settings_screen.module.css";
import { smallestTafsirFont, speedWord, tafsirFontWord } from "./words";

export interface QuranSettingsArguments {
  /** The place that is read. Its exegete is chosen here. */
  readonly location: QuranLocation;
  readonly exegetes: readonly QuranExegete[];
}

/** How the Quran is read. */
export function QuranSettingsScreen({ args: { location, exegetes } }: { args: QuranSettingsArguments }) {
  const route = useRoute();
  const [look] = useState(() => readQuranLook(location));
  const [pageView, setPageView] = useState(() => readPageViewType("QURAN_PAGE_VIEW_TYPE"));
  const [speed, setSpeed] = useState(readAutoScrollSpeed);
  const [showsExegesis, setShowsExegesis] = useState(look.showsExegesis);
  const [exegete, setExegete] = useState(look.exegete);
  const [tafsirFont, setTafsirFont] = useState(readTafsirFont);

  const save = async () => {
    const settings = serviceRegistry.get(SettingsStore);
    await Promise.all([
      saveFontSettings("quranTafsir", tafsirFont),
      settings.write("QURAN_SHOW_TAFSIR", showsExegesis),
      writePageViewType("QURAN_PAGE_VIEW_TYPE", pageView),
      writeAutoScrollSpeed(speed),
      settings.write(exegeteKey(location), exegete),
    ]);
    route.close();
  };
  const sizeLabel = text("revelation_context_1");
  return (
    <ReaderSettingsPage title={text("quran_settings")} onSave={save}>
      {location.kind !== "page" && (
        <PageViewTypeChoice
          title={text("display_quran")}
          book="quran"
          value={pageView}
          onChange={setPageView}
        />
      )}
      <SettingsCard>
        <AutoScrollSpeedField
          label={text("auto_scroll")}
          speed={speed}
          word={speedWord(speed)}
          onChange={(speed) => setSpeed(Math.max(speed, 1))}
        />
      </SettingsCard>
      <SettingsCard>
        <div className={styles.exegesis}>
          <Text as="h2" weight={700} color="title">
            {text("exegesis_settings")}
          </Text>
          <Disabled when={exegetes.length === 0}>
            <div className={styles.exegesis}>
              <CheckBox checked={showsExegesis} onChange={setShowsExegesis}>
                {text("show_exegesis")}
              </CheckBox>
              <Text>{text("select_exegesis")}</Text>
              <Select
                label={text("select_exegesis")}
                options={exegetes.map(({ id, name }) => ({ value: id, label: name }))}
                value={exegete}
                onChange={setExegete}
                emptyText={text("empty_list")}
                height={60}
              />
            </div>
          </Disabled>
          <div>
            <SliderHead label={sizeLabel} icon="pin" value={tafsirFontWord(tafsirFont.fontSize)} />
            <Slider
              label={sizeLabel}
              value={tafsirFont.fontSize - smallestTafsirFont}
              max={20}
              valueText={tafsirFontWord(tafsirFont.fontSize)}
              onChange={(size) => setTafsirFont({ ...tafsirFont, fontSize: size + smallestTafsirFont })}
            />
          </div>
        </div>
      </SettingsCard>
    </ReaderSettingsPage>
  );
}
