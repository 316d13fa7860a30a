import { expect, it } from "vitest";
import { MemorySettingsStorage } from "../../platform/settings_storage/memory_settings_storage";
import { serviceRegistry } from "../registry/service_registry";
import { SettingsStore } from "../settings/settings_store";
import { readFormDraft, storeFormDraft } from "./form_drafts";

it("keeps the drafts of two forms that two windows store at the same time", async () => {
  const storage = new MemorySettingsStorage();
  const openWindow = async () => {
    const store = await SettingsStore.open(storage);
    return () => {
      serviceRegistry.clear();
      serviceRegistry.registerInstanceIfAbsent(SettingsStore, store);
    };
  };
  const [enterFirst, enterSecond] = [await openWindow(), await openWindow()];
  enterFirst();
  const stored = storeFormDraft("note", { title: "a" });
  enterSecond();
  await Promise.all([stored, storeFormDraft("idea", { title: "b" })]);
  (await openWindow())();
  expect([readFormDraft("note"), readFormDraft("idea")]).toEqual([{ title: "a" }, { title: "b" }]);
});
