import { beforeEach, expect, test } from "vitest";
import { serviceRegistry } from "../../core/registry/service_registry";
import { SettingsStore } from "../../core/settings/settings_store";
import { MemorySettingsStorage } from "../../platform/settings_storage/memory_settings_storage";
import type { FontSettings } from "./font_settings";
import { fontSizeWord, sizeToSliderPosition, sliderPositionToSize } from "./font_size_scale";
import { loadFontSettings, saveFontSettings, saveFontSettingsForAllSections } from "./stored_font_settings";

const storage = new MemorySettingsStorage();
const settings: FontSettings = { fontFamily: "Neirizi", fontSize: 14, fontWeight: 400, palette: "palette1" };

beforeEach(async () => {
  storage.values.clear();
  serviceRegistry.clear();
  serviceRegistry.registerInstanceIfAbsent(SettingsStore, await SettingsStore.open(storage));
});

test("the slider shows each size where it was set", () => {
  expect([0, 130].map(sliderPositionToSize)).toEqual([8, 30]);
  expect(sizeToSliderPosition(14)).toBeCloseTo(35.45, 2);
  for (let position = 0; position <= 130; position += 0.5) {
    expect(sizeToSliderPosition(sliderPositionToSize(position))).toBeCloseTo(position, 9);
  }
});

test.each([
  [8, "بسیار کوچک"],
  [14, "بسیار کوچک"],
  [14.4, "کوچک"],
  [18.8, "متوسط"],
  [23.2, "متوسط"],
  [23.21, "بزرگ"],
  [27.6, "بسیار بزرگ"],
])("a text of %d px is called %s", (size, word) => {
  expect(fontSizeWord(size)).toBe(word);
});

test("settings are stored in their fixed form and read back whole", async () => {
  await saveFontSettings("reciteQuran", settings);
  expect(storage.values.get("fontSettings_reciteQuran")).toBe(
    '{"fontFamily":"Neirizi","fontSize":14.0,"fontWeightIndex":3,"colorPaletteKey":"palette1"}',
  );
  const odd: FontSettings = {
    fontFamily: 'a"b',
    fontSize: sliderPositionToSize(50),
    fontWeight: 900,
    palette: "palette4",
  };
  await saveFontSettings("idea", odd);
  expect(loadFontSettings("idea")).toEqual(odd);
});

test.each([
  "no json",
  "null",
  '{"fontFamily":"Neirizi"}',
  '{"fontFamily":7,"fontSize":14,"fontWeightIndex":3}',
  '{"fontFamily":"Neirizi","fontSize":14,"fontWeightIndex":9}',
])("the damaged record %s counts as absent", async (stored) => {
  await serviceRegistry.get(SettingsStore).write("fontSettings_idea", stored);
  expect(loadFontSettings("idea", settings)).toBe(settings);
  expect(loadFontSettings("idea")).toBeUndefined();
});

test("an unknown palette falls back to the default one, the rest stays", async () => {
  const stored = '{"fontFamily":"Vazir","fontSize":14,"fontWeightIndex":3,"colorPaletteKey":"palette9"}';
  await serviceRegistry.get(SettingsStore).write("fontSettings_idea", stored);
  expect(loadFontSettings("idea")).toMatchObject({ fontFamily: "Vazir", palette: "palette1" });
});

test("the app's own settings reach all readers that follow them", async () => {
  await saveFontSettingsForAllSections(settings);
  expect([...storage.values.keys()]).toEqual(
    ["default", "content", "question_doubt", "idea", "dictionary"].map(
      (section) => `fontSettings_${section}`,
    ),
  );
  expect(new Set(storage.values.values()).size).toBe(1);
});
