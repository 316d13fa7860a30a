import { ApiClient } from "../../../core/api/api_client";
import { buildApiUrl } from "../../../core/api/api_url";
import type { JsonRecord } from "../../../core/api/json_record";
import { readAnswerItem } from "../../../core/api/read_answer";
import { openApplicationDatabase } from "../../../core/database/open_databases";
import { ExpectedError } from "../../../core/logging/expected_error";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { loadSavedUser } from "../../../core/session/saved_user";
import { hasAccessToken } from "../../../core/session/session_tokens";
import type { EntitySyncHandler, SyncRun } from "../../../core/sync/entity_sync_handler";
import { readServerTime, writeLocalTime } from "../../../core/sync/server_time";
import { startOfNews, timeBeforeFirstSync } from "../../../core/sync/sync_bookkeeping";
import type { Row, SqlValue, Statement } from "../../../platform/database/database";
import { tellRowChange } from "../data/row_changes";
import type { SyncedTable } from "./synced_table";

/** What the service has still to hear of. */
type Unsent = Readonly<Record<"created" | "edited" | "deleted", readonly Row[]>>;

/** Sends what has changed here since the last run, and takes over what has changed elsewhere. */
export function makeSyncHandler(synced: SyncedTable): EntitySyncHandler {
  const { feature, name, keepOther } = synced;
  return {
    name,
    kind: feature,
    async needsSync(forced, since) {
      if (!hasAccessToken()) return false;
      // A new phone has nothing to send, but all to hear.
      if (forced || since === timeBeforeFirstSync) return true;
      const { created, edited, deleted } = await readUnsent(synced, since);
      return created.length + edited.length + deleted.length > 0;
    },
    async sync(run) {
      if (!hasAccessToken()) throw new ExpectedError("Nobody is signed in any more");
      const { edited, deleted } = await readUnsent(synced, run.since);
      const writesOver = keepOther !== undefined && edited.length + deleted.length > 0;
      // First the numbers of rows that have arrived before, which the service would take for others, and what other
      // phones have made of those that it is about to write over.
      if (run.isRepeated || writesOver) await exchange(synced, run, false);
      await exchange(synced, run);
    },
  };
}

async function readUnsent({ table }: SyncedTable, since: number): Promise<Unsent> {
  const database = await openApplicationDatabase();
  // Rows of earlier versions, which didn't count their changes, go by the last run.
  const count = `UPDATE ${table} SET localChanges = coalesce(updatedAt > ?, 0) WHERE localChanges IS NULL`;
  await database.execute(count, [since]);
  const find = (condition: string) => database.query(`SELECT * FROM ${table} WHERE ${condition} ORDER BY id`);
  return {
    created: await find("idInServer IS NULL AND deletedAt IS NULL"),
    // The phone's clock doesn't tell: it may have been wrong.
    edited: await find("idInServer IS NOT NULL AND deletedAt IS NULL AND localChanges > 0"),
    deleted: await find("idInServer IS NOT NULL AND deletedAt IS NOT NULL"),
  };
}

/** Tells the service what is new here and takes over its news, or takes those over alone. */
async function exchange(synced: SyncedTable, run: SyncRun, sends = true): Promise<void> {
  const { path, requestKeys, write, beforeSending } = synced;
  const user = loadSavedUser()?.id;
  if (sends && beforeSending) await (await openApplicationDatabase()).execute(beforeSending);
  const sent: Unsent = sends ? await readUnsent(synced, run.since) : { created: [], edited: [], deleted: [] };
  const body = {
    [requestKeys.created]: sent.created.map((row) => ({ mobile_id: row.id, ...write(row, true) })),
    [requestKeys.edited]: sent.edited.map((row) => ({ id: row.idInServer, ...write(row, false) })),
    [requestKeys.deleted]: Object.fromEntries(
      sent.deleted.map(({ idInServer: id, deletedAt }) => [id, { id, deletedAt: writeLocalTime(deletedAt) }]),
    ),
    lastUpdate: startOfNews(run.since),
  };
  const answer = await serviceRegistry.get(ApiClient).postApiRequest(buildApiUrl(path, { lang: true }), body);
  if (loadSavedUser()?.id !== user) throw new ExpectedError("The answer is for another user by now");
  const news = readAnswerItem(answer.json, (data) => data);
  await takeOver(synced, run, news, sent);
}

/** Brings what the service has told into the table, in one step. */
async function takeOver(synced: SyncedTable, run: SyncRun, news: JsonRecord, sent: Unsent): Promise<void> {
  const { table, createdKey, list, listOpen, reschedule } = synced;
  const created = news.records(createdKey, (item) => item);
  const open = listOpen?.() ?? [];
  const changed = ["serverCreates", "serverUpdates"].flatMap((key) =>
    news.records(key, (item) => planItem(synced, run, item, open)),
  );
  const deletedIds = news.records("serverDeletes", (item) => item.integer("id"));

  const describeRows = async () => new Map((await list()).map((row) => [row.id, JSON.stringify(row)]));
  const before = await describeRows();
  const database = await openApplicationDatabase();
  await database.transaction([
    ...created.flatMap((item) => linkRow(table, item)),
    ...changed.flatMap(({ change }) => change),
    ...deletedIds.flatMap((id) => deleteRow(table, id)),
    // After the changes: until then a row may say what a new one says now.
    ...changed.map(({ insert }) => insert),
    ...sent.deleted.map(({ id }) => ({ sql: `DELETE FROM ${table} WHERE id = ?`, values: [id!] })),
    // What the user has changed since then waits for the next run.
    ...[...sent.created, ...sent.edited].map(({ id, localChanges }) => ({
      sql: `UPDATE ${table} SET localChanges = 0 WHERE id = ? AND localChanges IS ?`,
      values: [id!, localChanges!],
    })),
  ]);
  const after = await describeRows();
  // Much of what the service tells is known here already.
  const touched = [...new Set([...before.keys(), ...after.keys()])].filter(
    (id) => before.get(id) !== after.get(id),
  );
  for (const id of touched) await reschedule(id);
  if (touched.length > 0) tellRowChange();
}

/** A row that was new to the service gets the number that it has there. */
function linkRow(table: string, item: JsonRecord): Statement[] {
  const [id, localId] = [item.integer("id"), item.integer("mobile_id")];
  if (id === undefined || localId === undefined) return [];
  return [{ sql: `UPDATE ${table} SET idInServer = ? WHERE id = ?`, values: [id, localId] }];
}

/** What changes the item's row, and what adds one where there is none. Nothing for an item that can't be read. */
function planItem(synced: SyncedTable, run: SyncRun, item: JsonRecord, open: readonly number[]) {
  const { table, read, readNew, contentOf, mergesEqual, keepOther } = synced;
  const { startedAt } = run;
  const id = item.integer("id");
  const values = read(item);
  if (id === undefined || !values) return undefined;
  // A clock that is ahead of this one must not make a change of the user's own of it.
  const readTime = (key: string) => Math.min(readServerTime(item, key) ?? startedAt, startedAt);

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
  const madeInSecond = madeAt && Math.floor(madeAt / 1000);
  const link = bind(
    // The phone didn't hear that the row had arrived. What the user has changed since then has still to go out. In another
    // time zone, the time of its making reads some quarters of an hour earlier or later.
    `UPDATE ${table} SET idInServer = ?1, localChanges = max(localChanges - 1, 0)
     WHERE id = (SELECT id FROM (SELECT id, createdAt / 1000 = ${next} AS isOfSecond,
                                        ${isSame} AND (${mergesEqual} OR (createdAt / 1000 - ${next}) % 900 = 0)
                                          AND deletedAt IS NULL AS isSame
                                 FROM ${table} WHERE idInServer IS NULL)
                 WHERE isOfSecond OR isSame ORDER BY isOfSecond DESC, isSame DESC, id)
       AND NOT EXISTS (SELECT 1 FROM ${table} WHERE idInServer = ?1)`,
    madeInSecond,
  );
  const update = bind(
    // What the user has changed, or is writing in, is newer.
    `UPDATE ${table} SET (${columns}, updatedAt) = (${marks}, ${next})
     WHERE idInServer = ?1 AND deletedAt IS NULL AND localChanges = 0 AND NOT (${isSame})
       AND id NOT IN (SELECT value FROM json_each(?))`,
    readTime("modifiedAtObj"),
    JSON.stringify(open),
  );
  const createdAt = readTime("createdAtObj");
  const more = { ...readNew(item), createdAt, updatedAt: createdAt, localChanges: 0 };
  const insert = bind(
    // Earlier versions have sent some rows twice.
    `INSERT INTO ${table} (idInServer, ${columns}, ${Object.keys(more)})
     SELECT ?1, ${marks}, ${Object.keys(more).map(() => "?")}
     WHERE NOT EXISTS (SELECT 1 FROM ${table} WHERE idInServer = ?1)
       AND NOT EXISTS (SELECT 1 FROM ${table} WHERE ${isSame} AND (${mergesEqual} OR createdAt / 1000 = ?)
                                                AND deletedAt IS NULL)`,
    ...Object.values(more),
    madeInSecond,
  );
  return { change: [link, ...(keepOther?.(item, run, { columns, marks, bind }) ?? []), update], insert };
}

/** Deleted elsewhere. A row that was written on here since it was last sent goes on as a new one. */
const deleteRow = (table: string, id: number): Statement[] => [
  {
    sql: `UPDATE ${table} SET idInServer = NULL WHERE idInServer = ? AND deletedAt IS NULL AND localChanges > 0`,
    values: [id],
  },
  { sql: `DELETE FROM ${table} WHERE idInServer = ?`, values: [id] },
];
