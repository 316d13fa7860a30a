import { Notifier } from "../../../core/state/notifier";
import {
  createDefaultFontSettings,
  loadFontSettings,
  saveFontSettings,
} from "../../../ui/font_settings/stored_font_settings";
import { useHolderState } from "../../../ui/screen/use_holder";

const section = "prayer_titles_font_settings";
const chosenSize = new Notifier<number | undefined>(undefined);

/** In pixels. */
export const smallestTitles = 10;
export const largestTitles = 16;

/** How large the titles in the lists of the prayer books are. */
export const readTitlesSize = (): number => chosenSize.value ?? loadFontSettings(section)?.fontSize ?? 14;

export function usePrayerTitlesSize(): number {
  useHolderState(chosenSize);
  return readTitlesSize();
}

/** All lists show it at once. */
export function setTitlesSize(fontSize: number): Promise<void> {
  chosenSize.value = fontSize;
  return saveFontSettings(section, { ...createDefaultFontSettings(), fontSize });
}
