import { useMemo, useState } from "react";
import { RequestHolder } from "../../../core/state/request_holder";
import { namesSura } from "../../../l10n/quran_words";
import { text } from "../../../l10n/texts";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { OptionBoxes } from "../../../ui/inputs/option_boxes";
import { SearchField } from "../../../ui/inputs/search_field";
import { Tabs } from "../../../ui/inputs/tabs";
import { TextField } from "../../../ui/inputs/text_field";
import { useHolder } from "../../../ui/screen/use_holder";
import { loadSuras } from "../lists/load_listed_places";
import type { ListedSura } from "../records/listed_place";
import {
  type QuranLocationKind,
  quranLocationCounts,
  quranLocationTitle,
  quranPlaceNames,
} from "../records/quran_location";
import type { PlaceChoice } from "./place_choice";
import styles from "./place_chooser.module.css";

const tabs = ["page", "sura", "hezb", "juz"] as const;

interface PlaceChooserProps {
  choice: PlaceChoice;
  onChange: (choice: PlaceChoice) => void;
  /** Each list leaves only the last chosen one. */
  isSingle?: boolean;
}

/** Lets the user choose a page by its number, or suras, hezb or juz out of their lists. */
export function PlaceChooser({ choice, onChange, isSingle }: PlaceChooserProps) {
  const suras = useHolder(() => new RequestHolder(loadSuras));
  const choose = (kind: QuranLocationKind, chosen: readonly number[]) =>
    onChange({ ...choice, [kind]: isSingle ? chosen.slice(-1) : chosen });
  const contents = {
    page: (
      <div className={styles.page}>
        <TextField
          label={`${text("page")} (1-${quranLocationCounts.page})`}
          digits
          maxLength={3}
          enterKeyHint="done"
          value={choice.page}
          onChange={(page) => onChange({ ...choice, page })}
        />
      </div>
    ),
    sura: (
      <LoadedView holder={suras}>
        {(suras) => (
          <SuraOptions suras={suras} chosen={choice.sura} onChange={(chosen) => choose("sura", chosen)} />
        )}
      </LoadedView>
    ),
    hezb: <PartOptions kind="hezb" chosen={choice.hezb} onChange={(chosen) => choose("hezb", chosen)} />,
    juz: <PartOptions kind="juz" chosen={choice.juz} onChange={(chosen) => choose("juz", chosen)} />,
  };
  return (
    <div className={styles.chooser}>
      <Tabs
        height={55}
        selected={tabs.indexOf(choice.kind)}
        onSelect={(index) => onChange({ ...choice, kind: tabs[index]! })}
        tabs={tabs.map((kind) => ({
          title: text(quranPlaceNames[kind]),
          content: contents[kind],
        }))}
      />
    </div>
  );
}

interface OptionsProps {
  chosen: readonly number[];
  onChange: (chosen: readonly number[]) => void;
}

function SuraOptions({ suras, ...options }: OptionsProps & { suras: readonly ListedSura[] }) {
  const [wanted, setWanted] = useState("");
  const isMeant = namesSura(wanted);
  const found = suras.filter(({ name, otherNames }) => isMeant(name, otherNames));
  return (
    <div className={styles.options}>
      <div className={styles.search}>
        <SearchField
          flush
          emptiesOnBack
          hint={text("search_surah_title")}
          onChange={setWanted}
          onClear={() => setWanted("")}
        />
      </div>
      <OptionBoxes
        {...options}
        options={found.map((sura) => ({ value: sura.number, label: quranLocationTitle(sura, sura.name) }))}
      />
    </div>
  );
}

function PartOptions({ kind, ...options }: OptionsProps & { kind: "hezb" | "juz" }) {
  const parts = useMemo(
    () =>
      Array.from({ length: quranLocationCounts[kind] }, (_, index) => ({
        value: index + 1,
        label: quranLocationTitle({ kind, number: index + 1 }),
      })),
    [kind],
  );
  return (
    <div className={styles.options}>
      <OptionBoxes {...options} options={parts} />
    </div>
  );
}
