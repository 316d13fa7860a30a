import { expect, it, vi } from "vitest";
import { MemoryFiles } from "../../platform/files/memory_files";
import { MemorySettingsStorage } from "../../platform/settings_storage/memory_settings_storage";
import { serviceRegistry } from "../registry/service_registry";
import { SettingsStore } from "../settings/settings_store";
import { deleteAllDatabaseFiles, runOneShotStartupStep } from "./database_startup";

it("runs a one-shot step until it has once succeeded", async () => {
  serviceRegistry.clear();
  serviceRegistry.registerInstanceIfAbsent(
    SettingsStore,
    await SettingsStore.open(new MemorySettingsStorage({ sahife_dialog: false })),
  );
  const step = vi.fn(async () => {}).mockRejectedValueOnce(new Error("busy"));
  for (const key of [...Array(3).fill("FIRST_TIME_PERMISSIONS"), "sahife_dialog"])
    await runOneShotStartupStep(key, step);
  expect(step).toHaveBeenCalledTimes(2);
});

it("deletes the databases at the top of the documents folder and nothing else", async () => {
  const files = new MemoryFiles();
  const kept = ["documents/home.json", "documents/db", "documents/databases/a.db", "databases/b.db"];
  const deleted = ["documents/a.db", "documents/b.v2.sqlite", "documents/a.db-journal"];
  for (const path of [...kept, ...deleted]) await files.write(path, "");
  await deleteAllDatabaseFiles(files);
  const left = await Promise.all([...kept, ...deleted].map(async (path) => (await files.read(path)) && path));
  expect(left.filter(Boolean)).toEqual(kept);
});
