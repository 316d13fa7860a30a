import { existsSync, openAsBlob, statSync } from "node:fs";
import { fileURLToPath } from "node:url";
import { type AssetDatabaseKey, buildDatabase, withVersion } from "../data/build_database";
import { newestSource } from "../data/newest_source";
import { assetDatabases } from "../src/core/database/asset_databases";
import { DatabaseProvider } from "../src/core/database/database_provider";
import { serviceRegistry } from "../src/core/registry/service_registry";
import { SettingsStore } from "../src/core/settings/settings_store";
import { openMemoryEngine } from "../src/platform/database/open_memory_engine";
import { MemoryFiles } from "../src/platform/files/memory_files";

/** For unit tests, after `startTestSession`: empty databases of the user, and the prepared ones as they ship. */
export async function openTestDatabases(): Promise<DatabaseProvider> {
  const settings = serviceRegistry.get(SettingsStore);
  const provider = new DatabaseProvider(await openMemoryEngine(), settings, new MemoryFiles(), build);
  return serviceRegistry.registerInstanceIfAbsent(DatabaseProvider, provider);
}

/** As `data/build.ts` has left it; where it has not run since the last change of its sources, made here. */
async function build(file: string): Promise<Blob> {
  const keys = Object.keys(assetDatabases) as AssetDatabaseKey[];
  const key = keys.find((key) => assetDatabases[key].name === file)!;
  const built = fileURLToPath(new URL(`../assets/database/${file}`, import.meta.url));
  const isBuilt = existsSync(built) && statSync(built).mtimeMs > newestSource();
  const content = isBuilt ? await openAsBlob(built) : await buildDatabase(key);
  return withVersion(content, assetDatabases[key].version);
}
