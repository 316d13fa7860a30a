import { openApplicationDatabase } from "../../../core/database/open_databases";
import type { SqlValue } from "../../../platform/database/database";
import { type CountingSession, isFinished, plainSession, tasbihatSession } from "./counting_session";
import type { OpenRun } from "./unwritten_run";

/** A run as the table keeps it. */
export interface CountingRun {
  readonly id: number;
  readonly session: CountingSession;
  readonly canContinue: boolean;
  /** Seconds since the epoch. */
  readonly updatedAt: number;
}

interface RunRow {
  readonly id: number;
  readonly title: string;
  readonly text: string;
  readonly classModel: string;
  readonly entityId: number | null;
  readonly count: number;
  readonly target: number | null;
  readonly countingMethod: string;
  readonly canContinue: number;
  readonly updatedAt: number | null;
  readonly filePath: string | null;
}

const tasbihatModel = "TasbihatRecitationModel";
const plainModel = "RecitationModel";

/** A saved dhikr that is gone leaves its runs: they go on without its recording. */
const selectRuns = `SELECT recitations_history.*, recitations.filePath
  FROM recitations_history LEFT JOIN recitations ON recitations.id = entityId`;

/** The run with this id, or the newest one. */
export async function findRun(id: number | undefined): Promise<CountingRun | undefined> {
  const database = await openApplicationDatabase();
  const [row] = await database.query<RunRow>(
    `${selectRuns} WHERE recitations_history.id = coalesce(
       (SELECT id FROM recitations_history WHERE id = ?),
       (SELECT id FROM recitations_history ORDER BY updatedAt DESC, id DESC LIMIT 1))`,
    [id ?? null],
  );
  return row && readRun(row);
}

/** The runs that were counted in, the newest first. */
export async function listCountedRuns(): Promise<CountingRun[]> {
  const database = await openApplicationDatabase();
  const rows = await database.query<RunRow>(
    `${selectRuns} WHERE count > 0 ORDER BY recitations_history.updatedAt DESC, recitations_history.id DESC`,
  );
  return rows.map(readRun);
}

export async function deleteRuns(ids: readonly number[]): Promise<void> {
  const database = await openApplicationDatabase();
  const sql = "DELETE FROM recitations_history WHERE id IN (SELECT value FROM json_each(?))";
  await database.execute(sql, [JSON.stringify(ids)]);
}

/**
 * Writes the run's newest state. To the taps of its row it adds those that are not stored yet: another window may count
 * in the same run. Gives how many there are then, and the row's id: a new one for a run that has none, or whose row is
 * gone.
 */
export async function saveRun({ id, session, stored }: OpenRun): Promise<{ id: number; counted: number }> {
  const database = await openApplicationDatabase();
  const { counted } = session;
  const values: Readonly<Record<string, SqlValue>> = {
    title: session.title,
    text: session.text,
    classModel: session.kind === "tasbihat" ? tasbihatModel : plainModel,
    entityId: session.dhikrId ?? null,
    target: session.target ?? null,
    countingMethod: session.countingMethod,
    canContinue: 1,
    updatedAt: Math.floor(Date.now() / 1000),
  };
  const columns = Object.keys(values);
  if (id !== undefined) {
    const changes = columns.map((column) => `${column} = ?`).join(", ");
    const [count, value] = stored === undefined ? ["?", counted] : ["max(0, count + ?)", counted - stored];
    const sql = `UPDATE recitations_history SET ${changes}, count = ${count} WHERE id = ?`;
    await database.execute(sql, [...Object.values(values), value, id]);
    const rows = await database.query<RunRow>("SELECT * FROM recitations_history WHERE id = ?", [id]);
    if (rows[0]) return { id, counted: rows[0].count };
  }
  const marks = columns.map(() => "?").join(", ");
  const sql = `INSERT INTO recitations_history (${columns.join(", ")}, count) VALUES (${marks}, ?)`;
  const { lastInsertId } = await database.execute(sql, [...Object.values(values), counted]);
  return { id: lastInsertId, counted };
}

function readRun(row: RunRow): CountingRun {
  const { id, updatedAt } = row;
  const session = readSession(row);
  const canContinue = session.countingMethod === "descending" ? !isFinished(session) : row.canContinue === 1;
  return { id, canContinue, updatedAt: updatedAt ?? 0, session };
}

function readSession(row: RunRow): CountingSession {
  if (row.classModel === tasbihatModel) return tasbihatSession(row.count);
  return plainSession(row.text, {
    dhikrId: row.entityId ?? undefined,
    title: row.title,
    filePath: row.filePath ?? undefined,
    target: row.target ?? undefined,
    countingMethod: row.countingMethod === "ascending" ? "ascending" : "descending",
    counted: row.count,
  });
}
