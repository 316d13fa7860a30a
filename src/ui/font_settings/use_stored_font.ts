import { useState } from "react";
import type { FontSettings } from "./font_settings";
import { showFontDialog } from "./show_font_dialog";
import { createDefaultFontSettings, loadFontSettings, saveFontSettings } from "./stored_font_settings";

/**
 * The font that the user has chosen for a section's texts, and what lets him choose it, for a `FontTool`. Until then
 * it is the app's own, with what the preset has.
 */
export function useStoredFont(
  section: string,
  preset: Partial<FontSettings> = {},
): [font: FontSettings, choose: () => Promise<void>] {
  const read = () => loadFontSettings(section, { ...createDefaultFontSettings(), ...preset });
  const [font, setFont] = useState(read);
  const choose = async () => {
    await showFontDialog({
      fonts: { text: font },
      onChange: ({ text }) => setFont(text),
      onSave: ({ text }) => saveFontSettings(section, text),
    }).closed;
    // What was not saved is void.
    setFont(read());
  };
  return [font, choose];
}
