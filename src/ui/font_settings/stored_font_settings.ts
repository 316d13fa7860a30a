import { JsonRecord } from "../../core/api/json_record";
import { serviceRegistry } from "../../core/registry/service_registry";
import { SettingsStore } from "../../core/settings/settings_store";
import { defaultFontFamily } from "./font_families";
import { defaultTextPalette, type FontSettings, textPaletteKeys } from "./font_settings";

/** The readers whose text follows the app's own font settings. */
const sharedSections = ["default", "content", "question_doubt", "idea", "dictionary"];

export const createDefaultFontSettings = (): FontSettings => ({
  fontFamily: defaultFontFamily(),
  fontSize: 12,
  fontWeight: 700,
  palette: defaultTextPalette,
});

/** The stored settings of a reader's text, such as "reciteQuran". A damaged record counts as none. */
export function loadFontSettings(section: string): FontSettings | undefined;
export function loadFontSettings(section: string, fallback: FontSettings): FontSettings;
export function loadFontSettings(section: string, fallback?: FontSettings): FontSettings | undefined {
  const stored = serviceRegistry.get(SettingsStore).readText(`fontSettings_${section}`);
  const record = stored === undefined ? undefined : JsonRecord.parse(stored);
  if (!record) return fallback;
  const fontFamily = record.text("fontFamily");
  const fontSize = record.real("fontSize");
  const weightIndex = record.integer("fontWeightIndex");
  if (!fontFamily || !fontSize || fontSize < 0) return fallback;
  if (weightIndex === undefined || weightIndex < 0 || weightIndex > 8) return fallback;
  const palette = textPaletteKeys.find((key) => key === record.text("colorPaletteKey"));
  return {
    fontFamily,
    fontSize,
    fontWeight: (weightIndex + 1) * 100,
    palette: palette ?? defaultTextPalette,
  };
}

export function saveFontSettings(section: string, settings: FontSettings): Promise<void> {
  const { fontFamily, fontSize, fontWeight, palette } = settings;
  const weightIndex = Math.min(Math.max(Math.trunc(fontWeight / 100) - 1, 0), 8);
  // Stored sizes are written as real numbers, 14 as 14.0, which JSON.stringify does not do.
  const size = Number.isInteger(fontSize) ? fontSize.toFixed(1) : String(fontSize);
  const record =
    `{"fontFamily":${JSON.stringify(fontFamily)},"fontSize":${size},` +
    `"fontWeightIndex":${weightIndex},"colorPaletteKey":${JSON.stringify(palette ?? null)}}`;
  return serviceRegistry.get(SettingsStore).write(`fontSettings_${section}`, record);
}

/** Stores the app's own font settings, for all readers that follow them. */
export async function saveFontSettingsForAllSections(settings: FontSettings): Promise<void> {
  await Promise.all(sharedSections.map((section) => saveFontSettings(section, settings)));
}
