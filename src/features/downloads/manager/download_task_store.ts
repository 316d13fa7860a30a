import type { Database, Row, SqlValue } from "../../../platform/database/database";
import { makeDuplicateDownloadFileName } from "../records/download_file_name";
import { type DownloadRecord, downloadRecordFromRow, downloadRecordToRow } from "../records/download_record";

const now = () => Math.floor(Date.now() / 1000);

/** The table of all downloads, of which each user finds his own and those that are everybody's. */
export class DownloadTaskStore {
  readonly #open: () => Promise<Database>;
  readonly #findUser: () => number | undefined;

  constructor(open: () => Promise<Database>, findUser: () => number | undefined) {
    this.#open = open;
    this.#findUser = findUser;
  }

  async findDownloadRecord(id: number): Promise<DownloadRecord | undefined> {
    return (await this.#select("id = ?", [id]))[0];
  }

  /** The downloads of a link, the newest first. */
  listDownloadsOfLink(link: string): Promise<DownloadRecord[]> {
    return this.#select("link = ?", [link]);
  }

  /** What the user knows of, the newest first: so many, those before a row when one is given. */
  listVisibleDownloadRecords(count: number, before = Number.MAX_SAFE_INTEGER): Promise<DownloadRecord[]> {
    return this.#select("hidden = 0 AND id < ?", [before, count], "LIMIT ?");
  }

  /** What the user knows of and no window has ended yet. */
  listRunningDownloads(): Promise<DownloadRecord[]> {
    return this.#select("hidden = 0 AND status = 2");
  }

  listFinishedDownloadsByTag(tag: string): Promise<DownloadRecord[]> {
    return this.#select("progress = 100 AND hidden = 0 AND tag = ?", [tag]);
  }

  /** Adds a row. Where another one has the path already, the file gets the next free name beside it. */
  async insertDownloadRecord(record: Omit<DownloadRecord, "id" | "user" | "createdAt" | "updatedAt">) {
    const database = await this.#open();
    const user = record.hidden ? null : (this.#findUser() ?? null);
    for (let { filePath } = record; ; filePath = duplicatePath(filePath)) {
      const added = { ...record, filePath, user, id: 0, createdAt: now(), updatedAt: now() };
      const row = downloadRecordToRow(added);
      const { changes, lastInsertId } = await database.execute(
        `INSERT INTO download (${Object.keys(row)}) SELECT ${Object.keys(row).map(() => "?")}
        WHERE NOT EXISTS (SELECT 1 FROM download WHERE filePath = ?)`,
        [...Object.values(row), filePath],
      );
      if (changes > 0) return { ...added, id: lastInsertId };
    }
  }

  /** Gives whether the row is still there. */
  async updateDownloadRecord(record: DownloadRecord): Promise<boolean> {
    const row = downloadRecordToRow({ ...record, updatedAt: now() });
    const columns = Object.keys(row).map((column) => `${column} = ?`);
    const { changes } = await (await this.#open()).execute(`UPDATE download SET ${columns} WHERE id = ?`, [
      ...Object.values(row),
      record.id,
    ]);
    return changes > 0;
  }

  async deleteDownloadRecord(id: number): Promise<void> {
    await (await this.#open()).execute("DELETE FROM download WHERE id = ?", [id]);
  }

  async #select(condition: string, values: SqlValue[] = [], limit = ""): Promise<DownloadRecord[]> {
    const sql = `SELECT * FROM download WHERE coalesce(user = ?, true) AND ${condition} ORDER BY id DESC ${limit}`;
    const found = await (await this.#open()).query<Row>(sql, [this.#findUser() ?? null, ...values]);
    return found.map(downloadRecordFromRow);
  }
}

function duplicatePath(path: string): string {
  const name = path.lastIndexOf("/") + 1;
  return path.slice(0, name) + makeDuplicateDownloadFileName(path.slice(name));
}
