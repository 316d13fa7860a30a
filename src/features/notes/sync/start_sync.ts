import { serviceRegistry } from "../../../core/registry/service_registry";
import { hasAccessToken } from "../../../core/session/session_tokens";
import { DataSyncManager } from "../../../core/sync/data_sync_manager";
import { leftFormsSaved } from "../left_forms";
import { notesSync } from "./notes_sync";
import { remindersSync } from "./reminders_sync";

/** Brings both in step with the service; forced, also when nothing has changed here. It never fails. */
export async function syncNotesAndReminders(force = false): Promise<void> {
  if (!hasAccessToken()) return;
  await leftFormsSaved();
  const manager = serviceRegistry.get(DataSyncManager);
  await manager.runEntitySyncJob(notesSync, force);
  await manager.runEntitySyncJob(remindersSync, force);
}
