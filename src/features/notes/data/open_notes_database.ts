import { openApplicationDatabase } from "../../../core/database/open_databases";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { loadSavedUser } from "../../../core/session/saved_user";
import { SettingsStore } from "../../../core/settings/settings_store";
import { SyncBookkeeping } from "../../../core/sync/sync_bookkeeping";
import { syncHandlerNames } from "../../../core/sync/sync_handler_names";
import type { Database } from "../../../platform/database/database";
import { runExclusively } from "../../../platform/locks/run_exclusively";
import { cancelNotifications } from "./notifications";

const ownerKey = "NOTES_SYNCED_USER";

/** Whether the rows that the service knows are those of the signed-in user, or nobody is signed in. */
export function areRowsOfUser(): boolean {
  const user = loadSavedUser()?.id;
  return user === undefined || user === serviceRegistry.get(SettingsStore).readNumber(ownerKey);
}

/** The database with the notes and reminders, without those of another account that was signed in before. */
export async function openNotesDatabase(): Promise<Database> {
  const database = await openApplicationDatabase();
  if (!areRowsOfUser()) await runExclusively("owner of the notes", () => takeOver(database));
  return database;
}

async function takeOver(database: Database): Promise<void> {
  const user = loadSavedUser()?.id;
  if (areRowsOfUser() || user === undefined) return;
  const settings = serviceRegistry.get(SettingsStore);
  if (settings.readNumber(ownerKey) !== undefined) {
    for (const [feature, table] of [
      ["note", "notes"],
      ["reminder", "reminders"],
    ] as const) {
      const rows = await database.query<{ id: number }>(
        `SELECT id FROM ${table} WHERE idInServer IS NOT NULL`,
      );
      for (const { id } of rows) await cancelNotifications(feature, id);
      await database.execute(`DELETE FROM ${table} WHERE idInServer IS NOT NULL`);
    }
    const bookkeeping = new SyncBookkeeping(settings);
    await bookkeeping.forget(syncHandlerNames.notes);
    await bookkeeping.forget(syncHandlerNames.reminders);
  }
  // Last, so that an app killed in between begins again.
  await settings.write(ownerKey, user);
}
