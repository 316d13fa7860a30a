import { expect, test, vi } from "vitest";
import { serviceRegistry } from "../../core/registry/service_registry";
import { SettingsStore } from "../../core/settings/settings_store";
import { loadLanguage } from "../../l10n/language";
import { MemorySettingsStorage } from "../../platform/settings_storage/memory_settings_storage";
import { loadFontSettings } from "../../ui/font_settings/stored_font_settings";
import { ContentFontHolder } from "./content_font_holder";

test("of many quick changes the last one is stored for every reader, and a new language brings its own font", async () => {
  const storage = new MemorySettingsStorage();
  const write = vi.spyOn(storage, "write");
  serviceRegistry.clear();
  serviceRegistry.registerInstanceIfAbsent(SettingsStore, await SettingsStore.open(storage));
  const holder = new ContentFontHolder();
  for (let fontSize = 10; fontSize <= 25; fontSize += 0.1) holder.change({ fontSize });
  const { fontSize } = holder.state;
  await vi.waitFor(() => expect(loadFontSettings("dictionary")?.fontSize).toBe(fontSize));
  expect(loadFontSettings("idea")?.fontSize).toBe(fontSize);
  expect(write.mock.calls.length).toBeLessThan(20);

  await loadLanguage("en");
  await vi.waitFor(() => expect(loadFontSettings("dictionary")?.fontFamily).toBe("Manrope"));
  expect(loadFontSettings("default")).toMatchObject({ fontFamily: "Manrope", fontSize });
  holder.close();
});
