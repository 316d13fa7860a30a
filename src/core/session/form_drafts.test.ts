import { expect, it } from "vitest";
import { openPrivateFiles } from "../../platform/files/open_private_files";
import { MemorySettingsStorage } from "../../platform/settings_storage/memory_settings_storage";
import { serviceRegistry } from "../registry/service_registry";
import { SettingsStore } from "../settings/settings_store";
import { loadFormDraft, readFormDraft, storeFormDraft } from "./form_drafts";

/** Gives what makes the window the one in which the code runs. */
async function openWindow(storage: MemorySettingsStorage) {
  const store = await SettingsStore.open(storage);
  return () => {
    serviceRegistry.clear();
    serviceRegistry.registerInstanceIfAbsent(SettingsStore, store);
  };
}

it("keeps the drafts of two forms that two windows store at the same time", async () => {
  const storage = new MemorySettingsStorage();
  const [enterFirst, enterSecond] = [await openWindow(storage), await openWindow(storage)];
  enterFirst();
  const stored = storeFormDraft("note", { title: "a" });
  enterSecond();
  await Promise.all([stored, storeFormDraft("idea", { title: "b" })]);
  (await openWindow(storage))();
  expect([readFormDraft("note"), readFormDraft("idea")]).toEqual([{ title: "a" }, { title: "b" }]);
});

it("has a file again after the next start, until it is taken out or sent", async () => {
  const storage = new MemorySettingsStorage();
  const restart = async () => (await openWindow(storage))();
  await restart();
  const [first, second] = [new File(["1"], "یک.pdf", { type: "application/pdf" }), new File(["2"], "2.mp3")];
  await storeFormDraft("ticket", { title: "a", file: first });
  expect(readFormDraft("ticket")).toEqual({ title: "a", file: first });

  await restart();
  // Whoever writes on before it has been read loses nothing.
  await storeFormDraft("ticket", { title: "b", file: undefined });
  const found = (await loadFormDraft("ticket")) as { file: File };
  expect(found).toMatchObject({ title: "b", file: { name: "یک.pdf", type: "application/pdf" } });
  expect(await found.file.text()).toBe("1");

  await Promise.all([
    storeFormDraft("ticket", { title: "b", file: second }),
    storeFormDraft("ticket", { title: "b", file: undefined }),
  ]);
  await restart();
  expect(await loadFormDraft("ticket")).toEqual({ title: "b" });
  await storeFormDraft("ticket", { file: second });
  await restart();
  await storeFormDraft("ticket");
  expect(await openPrivateFiles().list("drafts")).toEqual([]);
});
