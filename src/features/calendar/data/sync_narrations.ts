import { replaceRows } from "../../../core/database/insert_rows";
import { openApplicationDatabase } from "../../../core/database/open_databases";
import type { EntitySyncHandler } from "../../../core/sync/entity_sync_handler";
import { fetchList } from "../../../core/sync/fetch_list";
import { syncHandlerNames } from "../../../core/sync/sync_handler_names";
import { tellCalendarChange } from "./calendar_changes";

/** The service's narrations take the place of all that the phone has. */
export const narrationsSync: EntitySyncHandler = {
  name: syncHandlerNames.narrations,
  needsSync: async () => true,
  sync: syncNarrations,
};

const keys = ["description", "enDescription", "arDescription", "urDescription"];

async function syncNarrations(): Promise<void> {
  const rows = await fetchList("content/contentApi/getNarrations/", (narration) => {
    const texts = keys.map((key) => narration.text(key) ?? "");
    return texts.some(Boolean) ? texts : undefined;
  });
  const columns = ["narration", "enNarration", "arNarration", "urNarration"];
  const database = await openApplicationDatabase();
  await database.transaction(replaceRows("narrations", columns, rows));
  tellCalendarChange();
}
