import { isUniqueConstraintError } from "../../../core/database/is_unique_constraint_error";
import { openApplicationDatabase } from "../../../core/database/open_databases";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { text } from "../../../l10n/texts";
import { openPrivateFiles } from "../../../platform/files/open_private_files";
import { type CountingMethod, type CountingSession, plainSession } from "../counting/counting_session";

/** A dhikr of the user's own. */
export interface SavedDhikr {
  readonly id: number;
  readonly text: string;
  /** Of its recording, in the private files. */
  readonly filePath: string | null;
  readonly target: number | null;
  readonly countingMethod: CountingMethod;
}

const recordingsFolder = "dhikr";

export const sessionOfSavedDhikr = (dhikr: SavedDhikr): CountingSession =>
  plainSession(dhikr.text, {
    dhikrId: dhikr.id,
    filePath: dhikr.filePath ?? undefined,
    target: dhikr.target ?? undefined,
    countingMethod: dhikr.target ? dhikr.countingMethod : "ascending",
  });

export async function listSavedDhikr(): Promise<SavedDhikr[]> {
  const database = await openApplicationDatabase();
  return database.query("SELECT * FROM recitations ORDER BY updatedAt DESC, id DESC");
}

/** The text or title is there already. Its message is for the field. */
export class DuplicateDhikrError extends Error {}

/** Keeps a text, or a recording under its title. The recording is copied, so that it stays whatever becomes of its file. */
export async function insertSavedDhikr(dhikr: string, recording?: File): Promise<SavedDhikr> {
  const files = openPrivateFiles();
  const filePath = recording
    ? `${recordingsFolder}/${crypto.randomUUID()}${extensionOf(recording.name)}`
    : null;
  try {
    if (recording && filePath) await files.write(filePath, recording);
    const database = await openApplicationDatabase();
    const { lastInsertId: id } = await database.execute(
      "INSERT INTO recitations (text, filePath, countingMethod, updatedAt) VALUES (?, ?, 'ascending', ?)",
      [dhikr, filePath, nowInSeconds()],
    );
    return { id, text: dhikr, filePath, target: null, countingMethod: "ascending" };
  } catch (error) {
    if (filePath) await files.remove(filePath).catch(handleGlobalException);
    throw asDuplicate(error, recording !== undefined);
  }
}

/** Gives it another text, which its runs take over. */
export async function renameSavedDhikr({ id, filePath }: SavedDhikr, dhikr: string): Promise<void> {
  const database = await openApplicationDatabase();
  const values = [dhikr, nowInSeconds(), id];
  try {
    await database.transaction([
      { sql: "UPDATE recitations SET text = ?, updatedAt = ? WHERE id = ?", values },
      {
        sql: "UPDATE recitations_history SET title = ?1, text = ?1, updatedAt = ?2 WHERE entityId = ?3",
        values,
      },
    ]);
  } catch (error) {
    throw asDuplicate(error, filePath !== null);
  }
}

/** Remembers how a saved dhikr was counted last. A target that was taken away stays for the next time. */
export async function keepCountingOfDhikr({
  dhikrId,
  target,
  countingMethod,
}: CountingSession): Promise<void> {
  if (dhikrId === undefined) return;
  const database = await openApplicationDatabase();
  await database.execute(
    "UPDATE recitations SET target = coalesce(?, target), countingMethod = ?, updatedAt = ? WHERE id = ?",
    [target ?? null, countingMethod, nowInSeconds(), dhikrId],
  );
}

/** Its runs stay, but nobody can go on with them. */
export async function deleteSavedDhikr({ id, filePath }: SavedDhikr): Promise<void> {
  const database = await openApplicationDatabase();
  await database.transaction([
    { sql: "DELETE FROM recitations WHERE id = ?", values: [id] },
    { sql: "UPDATE recitations_history SET canContinue = 0 WHERE entityId = ?", values: [id] },
  ]);
  if (filePath) await openPrivateFiles().remove(filePath).catch(handleGlobalException);
}

const nowInSeconds = (): number => Math.floor(Date.now() / 1000);

const extensionOf = (name: string): string => /\.\w{1,5}$/.exec(name)?.[0] ?? "";

const asDuplicate = (error: unknown, hasRecording: boolean): unknown =>
  isUniqueConstraintError(error, "recitations.text")
    ? new DuplicateDhikrError(text(hasRecording ? "duplicate_dhikr_1" : "duplicate_dhikr"))
    : error;
