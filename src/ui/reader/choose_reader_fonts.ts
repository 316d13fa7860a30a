import type { FontSettings } from "../font_settings/font_settings";
import { showFontDialog } from "../font_settings/show_font_dialog";
import { saveFontSettings } from "../font_settings/stored_font_settings";

/** The fonts of an Arabic text and of its translation. */
export interface PassageFonts {
  readonly arabicFont: FontSettings;
  readonly translationFont: FontSettings;
}

interface ReaderFontOptions {
  readonly fonts: PassageFonts;
  /** Under which each of them is stored. */
  readonly sections: readonly [arabic: string, translation: string];
  readonly arabicKind?: "quran" | "supplications";
  /** Told of each change at once. */
  readonly onChange: (fonts: PassageFonts) => void;
}

/** Lets the user choose the fonts of a reader. When it settles, what was not saved is void. */
export const chooseReaderFonts = ({
  fonts: { arabicFont, translationFont },
  sections: [arabic, translation],
  arabicKind,
  onChange,
}: ReaderFontOptions): Promise<void> =>
  showFontDialog({
    fonts: { arabicText: arabicFont, text: translationFont },
    arabicKind,
    onChange: ({ arabicText, text }) => onChange({ arabicFont: arabicText!, translationFont: text }),
    onSave: ({ arabicText, text }) =>
      Promise.all([saveFontSettings(arabic, arabicText!), saveFontSettings(translation, text)]),
  }).closed;
