import { ApiClient } from "../../../core/api/api_client";
import { ApiError } from "../../../core/api/api_error";
import { buildApiUrl } from "../../../core/api/api_url";
import { readAnswerList } from "../../../core/api/read_answer";
import { replaceRows } from "../../../core/database/insert_rows";
import { openApplicationDatabase } from "../../../core/database/open_databases";
import { consoleLogger } from "../../../core/logging/console_logger";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { serviceRegistry } from "../../../core/registry/service_registry";
import type { EntitySyncHandler } from "../../../core/sync/entity_sync_handler";
import { syncHandlerNames } from "../../../core/sync/sync_handler_names";
import { tellCalendarChange } from "./calendar_changes";
import { narrationsAwaited } from "./narrations";

/** The service's narrations take the place of all that the phone has. */
export const narrationsSync: EntitySyncHandler = {
  name: syncHandlerNames.narrations,
  needsSync: async () => true,
  sync: syncNarrations,
};

async function syncNarrations(): Promise<boolean> {
  try {
    const url = buildApiUrl("content/contentApi/getNarrations/", { lang: true });
    const answer = await serviceRegistry.get(ApiClient).getApiRequest(url, { log: "errors" });
    const rows = readAnswerList(answer.json, (row) => row).map((narration) => [
      narration.text("description") ?? "",
      narration.text("enDescription") ?? null,
      narration.text("arDescription") ?? null,
      narration.text("urDescription") ?? null,
    ]);
    const columns = ["narration", "enNarration", "arNarration", "urNarration"];
    const database = await openApplicationDatabase();
    await database.transaction(replaceRows("narrations", columns, rows));
    tellCalendarChange();
    return true;
  } catch (error) {
    if (!(error instanceof ApiError)) throw error;
    consoleLogger.error(`Narration sync failed: ${error}`);
    handleGlobalException(error);
    return false;
  } finally {
    narrationsAwaited.value = false;
  }
}
