import { openPrivateFiles } from "../../platform/files/open_private_files";
import { documentsFolder, type PrivateFiles } from "../../platform/files/private_files";
import { type AppVersionInfo, appVersionInfo } from "../build_settings";
import { refreshHomeScreenWidgets } from "../home_screen/widgets";
import { handleGlobalException } from "../logging/handle_global_exception";
import { serviceRegistry } from "../registry/service_registry";
import type { SettingsKey } from "../settings/settings_keys";
import { SettingsStore } from "../settings/settings_store";
import { DatabaseProvider } from "./database_provider";

/** Builds before this one kept their databases in the documents folder. */
const databaseResetVersion: AppVersionInfo = { name: "1.7.4", build: 45 };

const databaseFile = /\.(db|sqlite|db-journal)$/;

const moveCalendarCitiesKey = "IS_CALLED__MOVECALENDARCITYFROMCALENDARDATABASETOAPPLICATIONDATABASE";

/**
 * Brings the database files into the state that this build expects. What fails reaches the caller; the next call
 * goes on from there. `moveCalendarCities` takes the user's cities out of an earlier calendar database.
 */
export async function runDatabaseStartup(moveCalendarCities?: () => Promise<void>): Promise<void> {
  const provider = serviceRegistry.get(DatabaseProvider);
  await provider.getOrOpenApplicationDatabase();
  if (moveCalendarCities) await runOneShotStartupStep(moveCalendarCitiesKey, moveCalendarCities);
  if (appVersionInfo.build % 1000 < databaseResetVersion.build)
    await deleteAllDatabaseFiles(openPrivateFiles());
  await provider.copyAllPrebuiltDatabases();
  refreshHomeScreenWidgets().catch(handleGlobalException);
}

/** Runs a step at each start until it has once succeeded. */
export async function runOneShotStartupStep(key: SettingsKey, step: () => Promise<void>): Promise<void> {
  const settings = serviceRegistry.get(SettingsStore);
  if (settings.has(key)) return;
  try {
    await step();
  } catch (error) {
    handleGlobalException(error);
    return;
  }
  await settings.write(key, true);
}

/** Deletes the databases at the top of the documents folder, where only old builds have any. */
export async function deleteAllDatabaseFiles(files: PrivateFiles): Promise<void> {
  for (const name of await files.list(documentsFolder)) {
    if (databaseFile.test(name))
      await files.remove(`${documentsFolder}/${name}`).catch(handleGlobalException);
  }
}
