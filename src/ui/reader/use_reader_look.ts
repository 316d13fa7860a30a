import { useState } from "react";
import { serviceRegistry } from "../../core/registry/service_registry";
import type { SettingsKey } from "../../core/settings/settings_keys";
import { SettingsStore } from "../../core/settings/settings_store";
import { toastFailure } from "../feedback/show_request_failure";
import type { FontSettings } from "../font_settings/font_settings";
import { showFontDialog } from "../font_settings/show_font_dialog";
import { saveFontSettings } from "../font_settings/stored_font_settings";

/** The fonts of an Arabic text and of its translation. */
export interface PassageFonts {
  readonly arabicFont: FontSettings;
  readonly translationFont: FontSettings;
}

interface FontOptions {
  /** Under which each of them is stored. */
  readonly sections: readonly [arabic: string, translation: string];
  readonly arabicKind?: "quran" | "supplications";
}

export interface HeldLook<Look extends PassageFonts> {
  readonly look: Look;
  /** The settings may have changed. */
  readonly readAgain: () => void;
  readonly writeFlag: (key: SettingsKey, value: boolean) => void;
  /** Lets the user choose the fonts, which show while he does. */
  readonly chooseFonts: () => Promise<void>;
}

/** How the user wants to see a text, as the settings have it, and what changes it from the text's own screen. */
export function useReaderLook<Look extends PassageFonts>(
  read: () => Look,
  { sections: [arabic, translation], arabicKind }: FontOptions,
): HeldLook<Look> {
  const [look, setLook] = useState(read);
  const readAgain = () => setLook(read());
  return {
    look,
    readAgain,
    writeFlag: (key, value) => {
      serviceRegistry.get(SettingsStore).write(key, value).catch(toastFailure);
      readAgain();
    },
    chooseFonts: async () => {
      const { arabicFont, translationFont } = look;
      await showFontDialog({
        fonts: { arabicText: arabicFont, text: translationFont },
        arabicKind,
        onChange: ({ arabicText, text }) =>
          setLook((look) => ({ ...look, arabicFont: arabicText!, translationFont: text })),
        onSave: ({ arabicText, text }) =>
          Promise.all([saveFontSettings(arabic, arabicText!), saveFontSettings(translation, text)]),
      }).closed;
      // What was not saved is void.
      readAgain();
    },
  };
}
