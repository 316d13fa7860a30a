import { openApplicationDatabase } from "../../../core/database/open_databases";

/** How far a sound was played and how fast. Times are milliseconds; a length of 0 is not known. */
export interface AudioProgressRecord {
  readonly speed: number;
  readonly position: number;
  readonly totalDuration: number;
}

export async function loadAudioProgressByLink(link: string): Promise<AudioProgressRecord | undefined> {
  const columns =
    "ifnull(speed, 1) AS speed, ifnull(position, 0) AS position, ifnull(totalDuration, 0) AS totalDuration";
  const database = await openApplicationDatabase();
  const [row] = await database.query<AudioProgressRecord>(`SELECT ${columns} FROM audio WHERE link = ?`, [
    link,
  ]);
  return row;
}

/** Keeps what is given and leaves the rest. A new link begins with its place alone. */
export async function saveAudioProgress(
  link: string,
  { position, speed, totalDuration }: Partial<AudioProgressRecord>,
): Promise<void> {
  const whole = (time: number | undefined) => (time === undefined ? null : Math.trunc(time));
  const database = await openApplicationDatabase();
  await database.transaction([
    {
      sql:
        "UPDATE audio SET position = ifnull(?, position), speed = ifnull(?, speed), " +
        "totalDuration = ifnull(?, totalDuration) WHERE link = ?",
      values: [whole(position), speed ?? null, whole(totalDuration), link],
    },
    {
      sql: "INSERT INTO audio (link, position) SELECT ?, ? WHERE NOT EXISTS (SELECT 1 FROM audio WHERE link = ?)",
      values: [link, whole(position) ?? 0, link],
    },
  ]);
}

export async function deleteAudioProgressByLink(link: string): Promise<void> {
  await (await openApplicationDatabase()).execute("DELETE FROM audio WHERE link = ?", [link]);
}
