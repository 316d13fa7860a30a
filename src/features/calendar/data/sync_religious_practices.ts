import type { JsonRecord } from "../../../core/api/json_record";
import { assetDatabases } from "../../../core/database/asset_databases";
import { replaceRows } from "../../../core/database/insert_rows";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import type { EntitySyncHandler } from "../../../core/sync/entity_sync_handler";
import { fetchList } from "../../../core/sync/fetch_list";
import { syncHandlerNames } from "../../../core/sync/sync_handler_names";
import type { SqlValue } from "../../../platform/database/database";
import { tellCalendarChange } from "./calendar_changes";

/** The acts of the days: what the service has takes the place of all that the phone has. */
export const religiousPracticesSync: EntitySyncHandler = {
  name: syncHandlerNames.activities,
  kind: "activity",
  needsSync: async () => true,
  sync: syncReligiousPractices,
};

/** By the table's column: the service's name for it. */
const texts = {
  name: "title",
  enName: "enTitle",
  arName: "arTitle",
  urName: "urTitle",
  description: "description",
  enDescription: "enDescription",
  arDescription: "arDescription",
  urDescription: "urDescription",
  file: "file",
};
const numbers = {
  prayerId: "pray_id",
  day: "ghamariDay",
  month: "ghamariMonth",
  weekDay: "weekDay",
  week: "week",
};

/** Nothing for an act without a title, which could not be shown. */
const readAct = (act: JsonRecord): SqlValue[] | undefined =>
  act.text("title")
    ? [
        ...Object.values(texts).map((key) => act.text(key) ?? null),
        ...Object.values(numbers).map((key) => act.integer(key) ?? null),
        Number(act.integer("special") === 1),
      ]
    : undefined;

async function syncReligiousPractices(): Promise<void> {
  const rows = await fetchList("activity/activityApi/getActivities/", readAct);
  const columns = [...Object.keys(texts), ...Object.keys(numbers), "isSpecial"];
  const database = await openPrebuiltDatabase(assetDatabases.calendar);
  await database.transaction(replaceRows("religious_practices", columns, rows));
  tellCalendarChange();
}
