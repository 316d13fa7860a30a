import { openApplicationDatabase } from "../../../core/database/open_databases";
import { columnContains } from "../../../l10n/contains_text";

/** A text that the user has searched for. */
export interface SearchHistoryEntry {
  readonly id: number;
  readonly keyword: string;
}

/** The entries that contain the text, oldest first. */
export async function findSearchHistory(text: string): Promise<SearchHistoryEntry[]> {
  const database = await openApplicationDatabase();
  const [isFound, pattern] = columnContains("keyword", text);
  return database.query(`SELECT id, keyword FROM history WHERE ${isFound} ORDER BY id`, [pattern]);
}

/** Keeps the text, unless an entry already contains it. */
export async function addSearchKeyword(text: string): Promise<void> {
  const database = await openApplicationDatabase();
  const [isFound, pattern] = columnContains("keyword", text);
  await database.execute(
    `INSERT INTO history (keyword) SELECT ? WHERE NOT EXISTS (SELECT 1 FROM history WHERE ${isFound})`,
    [text, pattern],
  );
}

/** Gives the number of entries that were deleted. */
export async function clearSearchHistory(): Promise<number> {
  return (await (await openApplicationDatabase()).execute("DELETE FROM history")).changes;
}

/** False when there was no such entry. */
export async function deleteSearchHistoryEntry(id: number): Promise<boolean> {
  const database = await openApplicationDatabase();
  return (await database.execute("DELETE FROM history WHERE id = ?", [id])).changes > 0;
}
