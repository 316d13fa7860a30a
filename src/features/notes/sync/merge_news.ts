import type { SyncRun } from "../../../core/sync/entity_sync_handler";
import type { Row } from "../../../platform/database/database";
import { readKnownTexts, writeKnownTexts } from "../data/known_texts";
import { readTime, writeTime } from "../data/set_time";
import type { SyncedRow, SyncedTable } from "./synced_table";

/** What the service tells. */
export interface News {
  /** The numbers that rows which were new to it have got there, by their ids here. */
  readonly numbers: ReadonlyMap<number | undefined, number | undefined>;
  readonly items: readonly Item[];
  readonly deletedIds: readonly number[];
}

/** What it says of a row. */
export interface Item {
  readonly id: number;
  /** The columns that it sets, and those that only a new row takes from it. */
  readonly values: Row;
  readonly newValues: Row;
  readonly createdAt: number | null;
  readonly modifiedAt: number | null;
}

/** A row as it was read and as it is to be. A new one has no `before`, one that goes no `after`. */
export interface Change {
  readonly before?: SyncedRow;
  readonly after?: Row;
  /** Of a new note whose text another phone has written into this one: this one, as it was read. */
  readonly beside?: SyncedRow;
}

type Rules = Pick<SyncedTable, "contentOf" | "mergesEqual">;

/** What the news change in the table. */
export function mergeNews(
  rules: Rules,
  run: SyncRun,
  rows: readonly SyncedRow[],
  openIds: readonly number[],
  { numbers, items, deletedIds }: News,
): readonly Change[] {
  const next = new Map<number, SyncedRow>(
    rows.map((row) => [row.id, { ...row, idInServer: numbers.get(row.id) ?? row.idInServer }]),
  );
  const linked = new Map([...next.values()].map(({ id, idInServer }) => [idInServer, id]));
  const unlinked = new Set([...next.values()].filter(({ idInServer }) => idInServer === null));
  const added: Change[] = [];
  for (const item of items) {
    const lost = linked.has(item.id) ? undefined : findLostRow(rules, [...unlinked], item);
    if (lost) {
      unlinked.delete(lost);
      linked.set(item.id, lost.id);
      // What the user has changed since then has still to go out.
      next.set(lost.id, { ...lost, idInServer: item.id, localChanges: Math.max(lost.localChanges - 1, 0) });
    }
    const row = next.get(linked.get(item.id)!);
    if (!row) continue;
    const [settled, other] = settleRow(rules, run, row, item, openIds.includes(row.id));
    next.set(row.id, settled);
    if (other) added.push({ after: other, beside: rows.find(({ id }) => id === row.id) });
  }
  for (const row of next.values()) {
    if (!deletedIds.includes(row.idInServer!)) continue;
    // What was written on here since it was last sent goes on as a new row.
    if (isAlive(row) && row.localChanges > 0) next.set(row.id, { ...row, idInServer: null });
    else next.delete(row.id);
  }
  // After the changes: until then a row may say what a new one says now. Not only the numbers tell what is there already:
  // earlier versions have sent some rows twice.
  const known = new Set<unknown>();
  const nameTwin = (row: Row, createdAt = row.createdAt) =>
    `${rules.mergesEqual || secondOf(createdAt)} ${rules.contentOf(row)}`;
  const remember = (row: Row) => known.add(row.idInServer).add(isAlive(row) && nameTwin(row));
  for (const row of [...next.values(), ...added.map(({ after }) => after!)]) remember(row);
  for (const item of items) {
    if (known.has(item.id) || known.has(nameTwin(item.values, item.createdAt))) continue;
    const createdAt = notAhead(item.createdAt, run);
    const ownValues = { idInServer: item.id, createdAt, updatedAt: createdAt, localChanges: 0 };
    const after = { ...item.values, ...item.newValues, ...ownValues };
    remember(after);
    added.push({ after });
  }
  const changed = rows
    .map((before) => ({ before, after: next.get(before.id) }))
    .filter(({ before, after }) => Object.keys(before).some((column) => before[column] !== after?.[column]));
  return [...added, ...changed];
}

/** The row of this phone's own that the service speaks of: the phone didn't hear that it had arrived. */
function findLostRow(
  { contentOf, mergesEqual }: Rules,
  unlinked: readonly SyncedRow[],
  { values, createdAt }: Item,
): SyncedRow | undefined {
  const secondsApart = (row: Row) => secondOf(row.createdAt) - secondOf(createdAt);
  const ofSecond = unlinked.filter((row) => secondsApart(row) === 0);
  const isSame = (row: Row) =>
    isAlive(row) &&
    // In another time zone, the time of its making reads some quarters of an hour earlier or later.
    (mergesEqual || secondsApart(row) % 900 === 0) &&
    // Few have the same title. The rest of a long text takes time.
    row.title === values.title &&
    contentOf(row) === contentOf(values);
  return ofSecond.find(isSame) ?? ofSecond[0] ?? unlinked.find(isSame);
}

/**
 * What becomes of a row of which the service says something, and the row that is added to it, if any. Nothing that somebody
 * has written into a note gets lost. Of a reminder, the change that was made here stays.
 */
function settleRow(
  { contentOf }: Rules,
  run: SyncRun,
  row: SyncedRow,
  { values, newValues, modifiedAt }: Item,
  isOpen: boolean,
): readonly [SyncedRow, Row?] {
  const now = run.startedAt;
  const [here, there] = [contentOf(row), contentOf(values)];
  const [isDeleted, isChanged] = [!isAlive(row), row.localChanges > 0];
  if (here === there) return [row];
  // Only another phone has changed it. What the user is writing in takes nothing over.
  if (!isDeleted && !isChanged) {
    return [isOpen ? row : { ...row, ...values, updatedAt: notAhead(modifiedAt, run) }];
  }
  // Only this phone has: the service still says what the user has changed or deleted.
  const known = readKnownTexts(row);
  if (!known || known.includes(there)) return [row];
  const knownTexts = writeKnownTexts([...known, there]);
  // So it does where an earlier version of the app, which noted down no texts, has changed what the last run left.
  if (isChanged && known.length === 0 && (modifiedAt ?? now) <= run.since) return [{ ...row, knownTexts }];

  // Both have. The user has deleted another text than this one.
  const taken = { ...row, ...values, updatedAt: now };
  if (isDeleted) return [{ ...taken, deletedAt: null, localChanges: 0 }];
  // He has changed the alarm alone, which has still to go out.
  if (here === known[0] && !isOpen) return [{ ...taken, knownTexts: writeKnownTexts([there]) }];
  // Both texts stay. One alarm is enough for them.
  const alarm = newValues.reminderTime === readTime(row) ? writeTime(null) : newValues;
  const other = { ...values, ...alarm, createdAt: now, updatedAt: now, localChanges: 1 };
  return [{ ...row, knownTexts }, other];
}

const isAlive = ({ deletedAt }: Row) => !deletedAt;

const secondOf = (time: Row[string] | undefined) => Math.floor(Number(time ?? Number.NaN) / 1000);

/** A clock that is ahead of this one must not make a change of the user's own of it. */
const notAhead = (time: number | null, { startedAt }: SyncRun) => Math.min(time ?? startedAt, startedAt);
