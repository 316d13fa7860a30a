import { text } from "../../l10n/texts";
import { Pressable } from "../controls/pressable";
import { ChoiceTiles } from "../inputs/choice_tiles";
import { defaultTextPalette, type TextPaletteKey } from "./font_settings";
import styles from "./palette_field.module.css";
import "./text_palettes.css";

interface PaletteFieldProps {
  palette: TextPaletteKey | undefined;
  onChange: (palette: TextPaletteKey) => void;
}

/** The colours of a reader's texts: one of three sets, or the default one. */
export function PaletteField({ palette, onChange }: PaletteFieldProps) {
  const reset = () => onChange(defaultTextPalette);
  const choice = (value: TextPaletteKey, name: string) => ({
    value,
    label: (
      <>
        <span className={styles.name}>{name}</span>
        <span className={styles.swatch} data-text-palette={value} />
      </>
    ),
  });
  return (
    <div>
      <div className={styles.head}>
        {text("text_palette_color")}
        <Pressable className={styles.reset} radius={10} onPress={reset}>
          {text("default_color")}
        </Pressable>
      </div>
      <ChoiceTiles
        label={text("text_palette_color")}
        height={45}
        choices={[
          choice("palette2", text("readable_font")),
          choice("palette3", text("soft_font")),
          choice("palette4", text("embossed_font")),
        ]}
        value={palette}
        onChange={onChange}
        onClear={reset}
        outlined
      />
    </div>
  );
}
