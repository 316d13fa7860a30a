import { ApiClient } from "../../../core/api/api_client";
import { buildApiUrl } from "../../../core/api/api_url";
import type { JsonRecord } from "../../../core/api/json_record";
import { readAnswerItem } from "../../../core/api/read_answer";
import { openApplicationDatabase } from "../../../core/database/open_databases";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { loadSavedUser } from "../../../core/session/saved_user";
import { hasAccessToken } from "../../../core/session/session_tokens";
import type { EntitySyncHandler, SyncRun } from "../../../core/sync/entity_sync_handler";
import { readServerTime, writeLocalTime } from "../../../core/sync/server_time";
import { startOfNews, timeBeforeFirstSync } from "../../../core/sync/sync_bookkeeping";
import type { Row, SqlValue, Statement } from "../../../platform/database/database";
import { tellRowChange } from "../data/row_changes";
import { type Change, type Item, mergeNews, type News } from "./merge_news";
import type { SyncedRow, SyncedTable } from "./synced_table";

/** What the service has still to hear of. */
type Unsent = Readonly<Record<"created" | "edited" | "deleted", readonly Row[]>>;

/** Sends what has changed here since the last run, and takes over what has changed elsewhere. */
export function makeSyncHandler(synced: SyncedTable): EntitySyncHandler {
  const { feature, name, beforeSending } = synced;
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
      if (!hasAccessToken()) throw new Error("Nobody is signed in any more");
      const { edited, deleted } = await readUnsent(synced, run.since);
      const writesOver = beforeSending !== undefined && edited.length + deleted.length > 0;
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
  if (loadSavedUser()?.id !== user) throw new Error("The answer is for another user by now");
  const news = readAnswerItem(answer.json, (data) => data);
  await takeOver(synced, run, news, sent);
}

/** Brings what the service has told into the table, in one step. */
async function takeOver(synced: SyncedTable, run: SyncRun, news: JsonRecord, sent: Unsent): Promise<void> {
  const { table, contentOf, listOpen, reschedule } = synced;
  const database = await openApplicationDatabase();
  const rows = await database.query<SyncedRow>(`SELECT * FROM ${table} ORDER BY id`);
  const changes = mergeNews(synced, run, rows, listOpen?.() ?? [], readNews(synced, news));
  const written = await database.transaction([
    ...changes.map((change) => writeChange(table, change)),
    ...sent.deleted.map(({ id }) => ({ sql: `DELETE FROM ${table} WHERE id = ?`, values: [id!] })),
    // What the user has changed since then waits for the next run.
    ...[...sent.created, ...sent.edited].map(({ id, localChanges }) => ({
      sql: `UPDATE ${table} SET localChanges = 0 WHERE id = ? AND localChanges IS ?`,
      values: [id!, localChanges!],
    })),
  ]);

  // Much of what the service tells is known here already.
  const touched = changes.flatMap(({ before, after }, place) => {
    if (!before) return written[place]!.lastInsertId;
    return after && contentOf(after) === contentOf(before) ? [] : before.id;
  });
  for (const id of touched) await reschedule(id);
  if (touched.length > 0) tellRowChange();
  // The next run hears of it again, as after an answer that got lost.
  if (changes.some((_, place) => written[place]!.changes === 0)) {
    throw new Error("A row was changed while the news came");
  }
}

/** Leaves out what can't be read. */
function readNews({ createdKey, read, readNew }: SyncedTable, news: JsonRecord): News {
  const readItem = (item: JsonRecord): Item | undefined => {
    const [id, values] = [item.integer("id"), read(item)];
    if (id === undefined || !values) return undefined;
    return {
      ...{ id, values, newValues: readNew(item) },
      createdAt: readServerTime(item, "createdAtObj"),
      modifiedAt: readServerTime(item, "modifiedAtObj"),
    };
  };
  return {
    numbers: new Map(news.records(createdKey, (item) => [item.integer("mobile_id"), item.integer("id")])),
    items: ["serverCreates", "serverUpdates"].flatMap((key) => news.records(key, readItem)),
    deletedIds: news.records("serverDeletes", (item) => item.integer("id")),
  };
}

/** Whatever changes a row, here or in another window, changes one of these. */
const signs = ["id", "idInServer", "localChanges", "updatedAt", "deletedAt"];

/** Changes nothing when somebody else was faster: the row is no longer as it was read, or the new one is there already. */
function writeChange(table: string, { before, after, beside }: Change): Statement {
  const isAsRead = `(${signs}) IS (${signs.map(() => "?")})`;
  const read = signs.map((sign) => (before ?? beside)?.[sign] ?? null);
  if (!after) return { sql: `DELETE FROM ${table} WHERE ${isAsRead}`, values: read };
  const columns = Object.keys(after).filter((column) => after[column] !== before?.[column]);
  const marks = columns.map(() => "?");
  const write = (sql: string, ...more: SqlValue[]) => ({
    sql,
    values: [...columns.map((column) => after[column]!), ...more],
  });
  if (before) return write(`UPDATE ${table} SET (${columns}) = (${marks}) WHERE ${isAsRead}`, ...read);
  const insert = `INSERT INTO ${table} (${columns}) SELECT ${marks} WHERE`;
  return beside
    ? write(`${insert} EXISTS (SELECT 1 FROM ${table} WHERE ${isAsRead})`, ...read)
    : write(`${insert} NOT EXISTS (SELECT 1 FROM ${table} WHERE idInServer = ?)`, after.idInServer!);
}
