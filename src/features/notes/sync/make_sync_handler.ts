import { ApiClient } from "../../../core/api/api_client";
import { buildApiUrl } from "../../../core/api/api_url";
import type { JsonRecord } from "../../../core/api/json_record";
import { readAnswerItem } from "../../../core/api/read_answer";
import { openApplicationDatabase } from "../../../core/database/open_databases";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { loadSavedUser } from "../../../core/session/saved_user";
import type { EntitySyncHandler, SyncRun } from "../../../core/sync/entity_sync_handler";
import { readServerTime, writeLocalTime } from "../../../core/sync/server_time";
import { startOfNews } from "../../../core/sync/sync_bookkeeping";
import type { Database, Row, Statement } from "../../../platform/database/database";
import { tellRowChange } from "../data/row_changes";
import type { SyncedTable } from "./synced_table";

const isSignedIn = () => serviceRegistry.get(ApiClient).isAuthorized;

/**
 * Changed here and not sent yet. The phone's clock doesn't tell: it may have been wrong. Only rows of earlier versions,
 * which didn't count their changes, go by the last run.
 */
const isChanged = "(localChanges > 0 OR (localChanges IS NULL AND updatedAt > ?))";
const isNew = "idInServer IS NULL AND deletedAt IS NULL";
const isEdited = `idInServer IS NOT NULL AND deletedAt IS NULL AND ${isChanged}`;
const isDeleted = "idInServer IS NOT NULL AND deletedAt IS NOT NULL";

/** Sends what has changed here since the last run, and takes over what has changed elsewhere. */
export function makeSyncHandler(synced: SyncedTable): EntitySyncHandler {
  const { table, feature, name } = synced;
  return {
    name,
    kind: feature,
    async needsSync(forced, since) {
      if (!isSignedIn()) return false;
      const database = await openApplicationDatabase();
      if (forced) return true;
      const changed = `SELECT 1 FROM ${table} WHERE (${isNew}) OR (${isEdited}) OR (${isDeleted}) LIMIT 1`;
      return (await database.query(changed, [since])).length > 0;
    },
    async sync(run) {
      if (!isSignedIn()) throw new Error("Nobody is signed in any more");
      // First the numbers of rows that have arrived before: the service would take them for others.
      if (run.isRepeated) await exchange(synced, run, false);
      await exchange(synced, run);
    },
  };
}

async function exchange(synced: SyncedTable, run: SyncRun, withNew = true): Promise<void> {
  const { table, path, requestKeys, write } = synced;
  const user = loadSavedUser()?.id;
  const database = await openApplicationDatabase();
  const find = (condition: string, values: number[] = []) =>
    database.query(`SELECT * FROM ${table} WHERE ${condition} ORDER BY id`, values);
  const created = withNew ? await find(isNew) : [];
  const edited = await find(isEdited, [run.since]);
  const deleted = await find(isDeleted);
  const body = {
    [requestKeys.created]: created.map((row) => ({ mobile_id: row.id, ...write(row, true) })),
    [requestKeys.edited]: edited.map((row) => ({ id: row.idInServer, ...write(row, false) })),
    [requestKeys.deleted]: Object.fromEntries(
      deleted.map(({ idInServer: id, deletedAt }) => [id, { id, deletedAt: writeLocalTime(deletedAt) }]),
    ),
    lastUpdate: startOfNews(run.since),
  };
  const answer = await serviceRegistry.get(ApiClient).postApiRequest(buildApiUrl(path, { lang: true }), body);
  if (loadSavedUser()?.id !== user) throw new Error("The answer is for another user by now");
  const news = readAnswerItem(answer.json, (data) => data);
  await takeOver(synced, run, database, news, { created, edited, deleted });
}

/** Brings what the service has told into the table, in one step. */
async function takeOver(
  synced: SyncedTable,
  run: SyncRun,
  database: Database,
  news: JsonRecord,
  sent: Readonly<Record<"created" | "edited" | "deleted", readonly Row[]>>,
): Promise<void> {
  const { table, createdKey, reschedule } = synced;
  const created = news.records(createdKey, (item) => item);
  // Of what has just been edited here, the service may still tell the version before.
  const editedIds = new Set(sent.edited.map((row) => row.idInServer));
  const changed = ["serverCreates", "serverUpdates"]
    .flatMap((key) => news.records(key, (item) => item))
    .filter((item) => !editedIds.has(item.integer("id") ?? null));
  const deletedIds = news.records("serverDeletes", (item) => item.integer("id"));

  const changedIds = changed.map((item) => item.integer("id")).filter((id) => id !== undefined);
  const readNamed = async () => {
    const named = `SELECT * FROM ${table} WHERE deletedAt IS NULL AND idInServer IN (SELECT value FROM json_each(?))`;
    const rows = await database.query(named, [JSON.stringify([...changedIds, ...deletedIds])]);
    return new Set(rows.map((row) => JSON.stringify(row)));
  };
  const before = await readNamed();
  await database.transaction([
    ...created.flatMap((item) => linkRow(table, item)),
    ...changed.flatMap((item) => writeRow(synced, run, item)),
    ...deletedIds.flatMap((id) => deleteRow(table, run, id)),
    ...sent.deleted.map(({ id }) => ({ sql: `DELETE FROM ${table} WHERE id = ?`, values: [id!] })),
    // What the user has changed since then waits for the next run.
    ...[...sent.created, ...sent.edited].map(({ id, localChanges }) => ({
      sql: `UPDATE ${table} SET localChanges = 0 WHERE id = ? AND localChanges IS ?`,
      values: [id!, localChanges!],
    })),
  ]);
  const after = await readNamed();
  // Much of what the service tells is known here already.
  const touched = [...before, ...after].filter((row) => !before.has(row) || !after.has(row));
  for (const id of new Set(touched.map((row) => JSON.parse(row).id))) await reschedule(id);
  if (touched.length > 0) tellRowChange();
}

/** A row that was new to the service gets the number that it has there. */
function linkRow(table: string, item: JsonRecord): Statement[] {
  const [id, localId] = [item.integer("id"), item.integer("mobile_id")];
  if (id === undefined || localId === undefined) return [];
  return [{ sql: `UPDATE ${table} SET idInServer = ? WHERE id = ?`, values: [id, localId] }];
}

/**
 * Changes the item's row, or adds one where there is none. A row that has no number may be the item's: the phone didn't
 * hear that it had arrived. Items that can't be read are left out.
 */
function writeRow(synced: SyncedTable, { startedAt }: SyncRun, item: JsonRecord): Statement[] {
  const { table, read, readNew, alike } = synced;
  const id = item.integer("id");
  const values = read(item);
  if (id === undefined || !values) return [];
  // A clock that is ahead of this one must not make a change of the user's own of it.
  const readTime = (key: string) => Math.min(readServerTime(item, key) ?? startedAt, startedAt);
  const list = (names: readonly string[]) => names.join(", ");
  const marks = (row: object) => list(Object.keys(row).map(() => "?"));

  const columns = list(Object.keys(values));
  const update = {
    // What the user has changed since the run began is newer.
    sql: `UPDATE ${table} SET (${columns}, updatedAt) = (${marks(values)}, ?)
          WHERE idInServer = ? AND coalesce(localChanges, 0) = 0 AND (${columns}) IS NOT (${marks(values)})`,
    values: [...Object.values(values), readTime("modifiedAtObj"), id, ...Object.values(values)],
  };
  const createdAt = readTime("createdAtObj");
  const row = {
    ...values,
    ...readNew(item),
    createdAt,
    updatedAt: createdAt,
    idInServer: id,
    localChanges: 0,
  };
  const isAlike = `deletedAt IS NULL AND ${alike.map((column) => `${column} = ?`).join(" AND ")}`;
  const alikeValues = alike.map((column) => values[column]!);
  const madeAt = readServerTime(item, "createdAtObj");
  const link = {
    // Its first version has arrived. What the user has changed since then has still to go out.
    sql: `UPDATE ${table} SET idInServer = ?, localChanges = max(localChanges - 1, 0)
          WHERE id = (SELECT id FROM (SELECT id, createdAt / 1000 AS second, ${isAlike} AS isAlike FROM ${table}
                                      WHERE idInServer IS NULL)
                      WHERE isAlike OR second = ? ORDER BY isAlike DESC, id)
            AND NOT EXISTS (SELECT 1 FROM ${table} WHERE idInServer = ?)`,
    values: [id, ...alikeValues, madeAt && Math.floor(madeAt / 1000), id],
  };
  const insert = {
    sql: `INSERT INTO ${table} (${list(Object.keys(row))}) SELECT ${marks(row)}
          WHERE NOT EXISTS (SELECT 1 FROM ${table} WHERE idInServer = ? OR (${isAlike}))`,
    values: [...Object.values(row), id, ...alikeValues],
  };
  return [link, update, insert];
}

/** Deleted elsewhere. A row that was written on here since it was last sent goes on as a new one. */
const deleteRow = (table: string, { since }: SyncRun, id: number): Statement[] => [
  {
    sql: `UPDATE ${table} SET idInServer = NULL WHERE idInServer = ? AND deletedAt IS NULL AND ${isChanged}`,
    values: [id, since],
  },
  { sql: `DELETE FROM ${table} WHERE idInServer = ?`, values: [id] },
];
