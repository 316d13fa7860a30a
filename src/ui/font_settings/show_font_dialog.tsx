import { useState } from "react";
import { text } from "../../l10n/texts";
import { showAppDialog } from "../feedback/show_dialog";
import { TitledDialog } from "../feedback/titled_dialog";
import { useRoute } from "../screen/route_context";
import styles from "./font_dialog.module.css";
import { arabicTextFontFamilies, availableFontFamilies } from "./font_families";
import { FontFields } from "./font_fields";
import type { FontSettings } from "./font_settings";
import { PaletteField } from "./palette_field";

/** The fonts of a reader: of its text in the app's language and, where it has one, of the Arabic text. */
export interface ReaderFonts {
  readonly text: FontSettings;
  readonly arabicText?: FontSettings;
}

interface FontDialogProps {
  fonts: ReaderFonts;
  /** What the Arabic text is. */
  arabicKind?: "quran" | "supplications";
  /** Told of each change at once, so that the reader behind the dialog shows it. */
  onChange: (fonts: ReaderFonts) => void;
  /** Stores the fonts. Without the button nothing is stored. */
  onSave: (fonts: ReaderFonts) => unknown;
}

/** Lets the user choose how a reader's texts look. With an Arabic text there are colours to choose as well. */
export const showFontDialog = (options: FontDialogProps) =>
  showAppDialog(() => <FontDialog {...options} />, { name: "fontDialog" });

function FontDialog({ fonts: initial, arabicKind = "quran", onChange, onSave }: FontDialogProps) {
  const dialog = useRoute();
  const [fonts, setFonts] = useState(withOnePalette(initial));
  const { arabicText } = fonts;
  const change = (changes: Partial<ReaderFonts>) => {
    const next = withOnePalette({ ...fonts, ...changes });
    setFonts(next);
    onChange(next);
  };
  return (
    <TitledDialog
      title={text("font_settings")}
      actionLabel={text("save_changes")}
      onAction={async () => {
        await onSave(fonts);
        dialog.close();
      }}
    >
      <div className={styles.fields}>
        {arabicText ? (
          <>
            <h3 className={styles.heading}>{`${text("font_settings")} ${text(arabicKind)}`}</h3>
            <FontFields
              title={`${text("type_of_font_text")} ${text(arabicKind)}`}
              settings={arabicText}
              families={arabicTextFontFamilies()}
              weightHeight={45}
              onChange={(changed) => change({ arabicText: changed })}
            />
            <h3 className={`${styles.heading} ${styles.translation}`}>
              {text("font_settings_of_translate")}
            </h3>
            <FontFields
              title={text("font_type_of_translate")}
              settings={fonts.text}
              families={availableFontFamilies()}
              weightHeight={45}
              onChange={(changed) => change({ text: changed })}
            />
            <PaletteField
              palette={fonts.text.palette}
              onChange={(palette) => change({ text: { ...fonts.text, palette } })}
            />
          </>
        ) : (
          <FontFields
            settings={fonts.text}
            families={availableFontFamilies()}
            onChange={(changed) => change({ text: changed })}
          />
        )}
      </div>
    </TitledDialog>
  );
}

/** Both texts of a reader have the colours of the translation. */
const withOnePalette = ({ text, arabicText }: ReaderFonts): ReaderFonts => ({
  text,
  arabicText: arabicText && { ...arabicText, palette: text.palette },
});
