import { text } from "../../l10n/texts";
import { ChoiceTiles } from "../inputs/choice_tiles";
import { Select } from "../inputs/select";
import { SizeSlider } from "../inputs/size_slider";
import { SliderHead } from "../inputs/slider_head";
import { type FontFamilyNames, hasThinLetters } from "./font_families";
import styles from "./font_fields.module.css";
import type { FontSettings } from "./font_settings";
import { fontSizeWord } from "./font_size_scale";

interface FontFieldsProps {
  settings: FontSettings;
  families: FontFamilyNames;
  onChange: (settings: FontSettings) => void;
  /** Says which text it is. */
  title?: string;
  /** Stands in the field for the family until one of those offered is chosen. */
  familyHint?: string;
  weightHeight?: number;
  /** For a page in place of a dialog: a heading for the weights and a colourful slider. */
  page?: boolean;
}

/** Family, size and weight of one text. */
export function FontFields({
  settings,
  families,
  onChange,
  title,
  familyHint = text("select_font"),
  weightHeight = 60,
  page,
}: FontFieldsProps) {
  return (
    <div className={styles.fields}>
      {title && <span className={`${styles.label} ${styles.title}`}>{title}</span>}
      <Select
        label={familyHint}
        icon="font"
        height={page ? 60 : 70}
        options={Object.entries(families).map(([family, name]) => ({ value: family, label: name }))}
        value={settings.fontFamily}
        onChange={(fontFamily) => onChange({ ...settings, fontFamily })}
      />
      <div className={styles.size}>
        <SliderHead label={text("font_weight_size")} icon="pin" value={fontSizeWord(settings.fontSize)} />
      </div>
      <SizeSlider
        label={text("font_weight_size")}
        size={settings.fontSize}
        onChange={(fontSize) => onChange({ ...settings, fontSize })}
        colorful={page}
      />
      {page && <span className={`${styles.label} ${styles.weight}`}>{text("fontThickness")}</span>}
      <ChoiceTiles
        label={text("fontThickness")}
        height={weightHeight}
        choices={[
          {
            value: 300,
            label: text("font_weight_light"),
            disabled: !hasThinLetters(settings.fontFamily),
          },
          { value: 400, label: text("font_weight_normal") },
          { value: 700, label: text("font_weight_bold") },
        ]}
        value={settings.fontWeight}
        onChange={(fontWeight) => onChange({ ...settings, fontWeight })}
      />
    </div>
  );
}
