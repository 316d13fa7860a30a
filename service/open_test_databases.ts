import { openAsBlob } from "node:fs";
import { fileURLToPath } from "node:url";
import { withVersion } from "../data/build_database";
import { databaseFolders } from "../data/database_folders";
import { assetDatabases } from "../src/core/database/asset_databases";
import { DatabaseProvider } from "../src/core/database/database_provider";
import { serviceRegistry } from "../src/core/registry/service_registry";
import { SettingsStore } from "../src/core/settings/settings_store";
import { openMemoryEngine } from "../src/platform/database/open_memory_engine";
import { MemoryFiles } from "../src/platform/files/memory_files";

/** For unit tests, after `startTestSession`: empty databases of the user, and the prepared ones as they ship. */
export async function openTestDatabases(): Promise<DatabaseProvider> {
  const settings = serviceRegistry.get(SettingsStore);
  const provider = new DatabaseProvider(await openMemoryEngine(), settings, new MemoryFiles(), readBuilt);
  return serviceRegistry.registerInstanceIfAbsent(DatabaseProvider, provider);
}

/** As it was built before the tests began, with the version that the app knows here. */
async function readBuilt(name: string): Promise<Blob> {
  const { version } = Object.values(assetDatabases).find((database) => database.name === name)!;
  return withVersion(await openAsBlob(fileURLToPath(new URL(name, databaseFolders.withSamples))), version);
}
