import { useState } from "react";
import type { FontSettings } from "./font_settings";
import { createDefaultFontSettings, loadFontSettings, saveFontSettings } from "./stored_font_settings";

/**
 * The font that the user has chosen for a section's texts, and what changes it. Until then it is the app's own, with
 * what the preset has.
 */
export function useStoredFont(
  section: string,
  preset: Partial<FontSettings> = {},
): [font: FontSettings, change: (font: FontSettings) => void] {
  const [font, setFont] = useState(() =>
    loadFontSettings(section, { ...createDefaultFontSettings(), ...preset }),
  );
  const change = (changed: FontSettings) => {
    setFont(changed);
    void saveFontSettings(section, changed);
  };
  return [font, change];
}
