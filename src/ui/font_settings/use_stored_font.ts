import { useState } from "react";
import type { FontSettings } from "./font_settings";
import { createDefaultFontSettings, loadFontSettings, saveFontSettings } from "./stored_font_settings";

/** The font that the user has chosen for a section's texts, and what changes it. */
export function useStoredFont(section: string): [font: FontSettings, change: (font: FontSettings) => void] {
  const [font, setFont] = useState(() => loadFontSettings(section, createDefaultFontSettings()));
  const change = (changed: FontSettings) => {
    setFont(changed);
    void saveFontSettings(section, changed);
  };
  return [font, change];
}
