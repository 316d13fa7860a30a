import { ApiClient } from "../../../core/api/api_client";
import { buildApiUrl } from "../../../core/api/api_url";
import type { JsonRecord } from "../../../core/api/json_record";
import { readAnswerItem } from "../../../core/api/read_answer";
import { openApplicationDatabase } from "../../../core/database/open_databases";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { loadSavedUser } from "../../../core/session/saved_user";
import type { EntitySyncHandler, SyncRun } from "../../../core/sync/entity_sync_handler";
import { readServerTime, writeLocalTime } from "../../../core/sync/server_time";
import { startOfNews, timeBeforeFirstSync } from "../../../core/sync/sync_bookkeeping";
import type { Database, Row, SqlValue, Statement } from "../../../platform/database/database";
import { tellRowChange } from "../data/row_changes";
import type { SyncedTable } from "./synced_table";

const isSignedIn = () => serviceRegistry.get(ApiClient).isAuthorized;

/** Not sent yet. The phone's clock doesn't tell: it may have been wrong. */
const isNew = "idInServer IS NULL AND deletedAt IS NULL";
const isEdited = "idInServer IS NOT NULL AND deletedAt IS NULL AND localChanges > 0";
const isDeleted = "idInServer IS NOT NULL AND deletedAt IS NOT NULL";

/** Sends what has changed here since the last run, and takes over what has changed elsewhere. */
export function makeSyncHandler(synced: SyncedTable): EntitySyncHandler {
  const { table, feature, name, keepOther } = synced;
  const exists = async (condition: string, since: number) => {
    const database = await openCounted(synced, since);
    return (await database.query(`SELECT 1 FROM ${table} WHERE ${condition} LIMIT 1`)).length > 0;
  };
  return {
    name,
    kind: feature,
    async needsSync(forced, since) {
      if (!isSignedIn()) return false;
      // A new phone has nothing to send, but all to hear.
      if (forced || since === timeBeforeFirstSync) return true;
      return exists(`(${isNew}) OR (${isEdited}) OR (${isDeleted})`, since);
    },
    async sync(run) {
      if (!isSignedIn()) throw new Error("Nobody is signed in any more");
      const writesOver = keepOther && (await exists(`(${isEdited}) OR (${isDeleted})`, run.since));
      // First the numbers of rows that have arrived before, which the service would take for others, and what other
      // phones have made of those that it is about to write over.
      if (run.isRepeated || writesOver) await exchange(synced, run, false);
      await exchange(synced, run);
    },
  };
}

/** Rows of earlier versions, which didn't count their changes, go by the last run. */
async function openCounted({ table }: SyncedTable, since: number): Promise<Database> {
  const database = await openApplicationDatabase();
  const count = `UPDATE ${table} SET localChanges = coalesce(updatedAt > ?, 0) WHERE localChanges IS NULL`;
  await database.execute(count, [since]);
  return database;
}

/** Tells the service what is new here and takes over its news, or takes those over alone. */
async function exchange(synced: SyncedTable, run: SyncRun, sends = true): Promise<void> {
  const { table, path, requestKeys, write, beforeSending } = synced;
  const user = loadSavedUser()?.id;
  const database = await openCounted(synced, run.since);
  if (sends && beforeSending) await database.execute(beforeSending);
  const find = async (condition: string) =>
    sends ? database.query(`SELECT * FROM ${table} WHERE ${condition} ORDER BY id`) : [];
  const created = await find(isNew);
  const edited = await find(isEdited);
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
  await takeOver(synced, run, database, news, { written: [...created, ...edited], deleted });
}

/** Brings what the service has told into the table, in one step. */
async function takeOver(
  synced: SyncedTable,
  run: SyncRun,
  database: Database,
  news: JsonRecord,
  sent: Readonly<Record<"written" | "deleted", readonly Row[]>>,
): Promise<void> {
  const { table, createdKey, reschedule, listOpen } = synced;
  const created = news.records(createdKey, (item) => item);
  const open = JSON.stringify(listOpen?.() ?? []);
  const changed = ["serverCreates", "serverUpdates"].flatMap((key) =>
    news.records(key, (item) => writeRow(synced, run, item, open)),
  );
  const deletedIds = news.records("serverDeletes", (item) => item.integer("id"));

  const namedIds = JSON.stringify([...changed.map(({ id }) => id), ...deletedIds]);
  const readTouchable = async () => {
    // What is kept beside a row has no number yet.
    const touchable = `SELECT * FROM ${table} WHERE deletedAt IS NULL
      AND (idInServer IN (SELECT value FROM json_each(?)) OR (idInServer IS NULL AND createdAt = ?))`;
    const rows = await database.query(touchable, [namedIds, run.startedAt]);
    return new Set(rows.map((row) => JSON.stringify(row)));
  };
  const before = await readTouchable();
  await database.transaction([
    ...created.flatMap((item) => linkRow(table, item)),
    ...changed.flatMap(({ change }) => change),
    ...deletedIds.flatMap((id) => deleteRow(table, id)),
    // After the changes: until then a row may say what a new one says now.
    ...changed.map(({ insert }) => insert),
    ...sent.deleted.map(({ id }) => ({ sql: `DELETE FROM ${table} WHERE id = ?`, values: [id!] })),
    // What the user has changed since then waits for the next run.
    ...sent.written.map(({ id, localChanges }) => ({
      sql: `UPDATE ${table} SET localChanges = 0 WHERE id = ? AND localChanges IS ?`,
      values: [id!, localChanges!],
    })),
  ]);
  const after = await readTouchable();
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

/** What changes the item's row, and what adds one where there is none. Nothing for an item that can't be read. */
function writeRow(synced: SyncedTable, { startedAt }: SyncRun, item: JsonRecord, open: string) {
  const { table, read, readNew, contentOf, keepOther } = synced;
  const id = item.integer("id");
  const values = read(item);
  if (id === undefined || !values) return undefined;
  // A clock that is ahead of this one must not make a change of the user's own of it.
  const readTime = (key: string) => Math.min(readServerTime(item, key) ?? startedAt, startedAt);

  // In each statement ?1 is the id, the values follow, and then what else it needs.
  const columns = Object.keys(values);
  const marks = columns.map((_, place) => `?${place + 2}`);
  const next = `?${columns.length + 2}`;
  const bind = (sql: string, ...more: SqlValue[]) => ({
    sql,
    values: [id, ...Object.values(values), ...more],
  });
  // Few have the same title. The rest of a long text takes time.
  const isSame = `title IS ${marks[columns.indexOf("title")]} AND ${contentOf(...columns)} = ${contentOf(...marks)}`;

  const madeAt = readServerTime(item, "createdAtObj");
  const link = bind(
    // The phone didn't hear that the row had arrived. What the user has changed since then has still to go out.
    `UPDATE ${table} SET idInServer = ?1, localChanges = max(localChanges - 1, 0)
     WHERE id = (SELECT id FROM (SELECT id, createdAt / 1000 = ${next} AS isOfSecond,
                                        ${isSame} AND deletedAt IS NULL AS isSame
                                 FROM ${table} WHERE idInServer IS NULL)
                 WHERE isOfSecond OR isSame ORDER BY isOfSecond DESC, isSame DESC, id)
       AND NOT EXISTS (SELECT 1 FROM ${table} WHERE idInServer = ?1)`,
    madeAt && Math.floor(madeAt / 1000),
  );
  const update = bind(
    // What the user has changed, or is writing in, is newer.
    `UPDATE ${table} SET (${columns}, updatedAt) = (${marks}, ${next})
     WHERE idInServer = ?1 AND deletedAt IS NULL AND localChanges = 0 AND NOT (${isSame})
       AND id NOT IN (SELECT value FROM json_each(?))`,
    readTime("modifiedAtObj"),
    open,
  );
  const createdAt = readTime("createdAtObj");
  const more = { ...readNew(item), createdAt, updatedAt: createdAt, localChanges: 0 };
  const insert = bind(
    `INSERT INTO ${table} (idInServer, ${columns}, ${Object.keys(more)})
     SELECT ?1, ${marks}, ${Object.keys(more).map(() => "?")}
     WHERE NOT EXISTS (SELECT 1 FROM ${table} WHERE idInServer = ?1)
       AND NOT EXISTS (SELECT 1 FROM ${table} WHERE ${isSame} AND deletedAt IS NULL)`,
    ...Object.values(more),
  );
  return { id, change: [link, ...(keepOther?.(item, startedAt) ?? []), update], insert };
}

/** Deleted elsewhere. A row that was written on here since it was last sent goes on as a new one. */
const deleteRow = (table: string, id: number): Statement[] => [
  {
    sql: `UPDATE ${table} SET idInServer = NULL WHERE idInServer = ? AND deletedAt IS NULL AND localChanges > 0`,
    values: [id],
  },
  { sql: `DELETE FROM ${table} WHERE idInServer = ?`, values: [id] },
];
