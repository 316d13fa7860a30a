import type { JsonRecord } from "../../../core/api/json_record";
import { assetDatabases } from "../../../core/database/asset_databases";
import { replaceRows } from "../../../core/database/insert_rows";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import type { EntitySyncHandler } from "../../../core/sync/entity_sync_handler";
import { fetchList } from "../../../core/sync/fetch_list";
import { syncHandlerNames } from "../../../core/sync/sync_handler_names";
import type { SqlValue } from "../../../platform/database/database";
import { tellCalendarChange } from "./calendar_changes";

/** The service's occasions take the place of all that the phone has, at every start. */
export const calendarEventsSync: EntitySyncHandler = {
  name: syncHandlerNames.events,
  kind: "event",
  needsSync: async () => true,
  sync: syncCalendarEvents,
};

async function syncCalendarEvents(): Promise<void> {
  const fixed = await fetchList("event/eventApi/getEvents/", readFixedOccasion);
  const lunar = await fetchList("event/ghamariEventApi/getGhamariEvents/", (event) =>
    row(event, "Hijri", event.integer("month"), event.integer("day")),
  );
  const database = await openPrebuiltDatabase(assetDatabases.calendar);
  await database.transaction(replaceRows("calendar_events", columns, [...fixed, ...lunar]));
  tellCalendarChange();
}

const columns = [
  "eventId",
  "name",
  "enName",
  "arName",
  "urName",
  "type",
  "month",
  "day",
  "isHoliday",
  "isCouples",
];

/** An occasion of the solar or the Gregorian calendar. Lunar ones come with a list of their own. */
function readFixedOccasion(event: JsonRecord): SqlValue[] | undefined {
  const day = event.record("day");
  const number = (key: string) => Number(day.text(key)) || undefined;
  if (event.integer("dateType") === 1)
    return row(event, "Shamsi", number("shamsiMonth"), number("shamsiDay"));
  if (event.integer("dateType") === 0)
    return row(event, "Gregorian", number("miladyMonth"), number("miladyDay"));
  return undefined;
}

/** Nothing for an occasion that names no day, or has no name itself. */
function row(event: JsonRecord, type: string, month?: number, day?: number): SqlValue[] | undefined {
  const name = event.text("name");
  if (!name || !month || !day) return undefined;
  return [
    event.integer("id") ?? null,
    name,
    event.text("enName") ?? null,
    event.text("arName") ?? null,
    event.text("urName") ?? null,
    type,
    month,
    day,
    Number(event.flag("isHoliday") ?? false),
    Number(event.flag("isCouples") ?? false),
  ];
}
