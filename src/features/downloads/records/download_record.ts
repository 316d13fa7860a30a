import type { Row, SqlValue } from "../../../platform/database/database";
import { type DownloadOptions, defaultDownloadOptions } from "./download_options";

/** By their codes in the rows, from 0 on. */
const statuses = [
  "undefined",
  "enqueued",
  "running",
  "complete",
  "failed",
  "canceled",
  "paused",
  "initialing",
  "idle",
] as const;

export type DownloadStatus = (typeof statuses)[number];

/** One download that was ever started, as its row keeps it. */
export interface DownloadRecord {
  readonly id: number;
  /** Names the unfinished file. */
  readonly taskId: string;
  readonly link: string;
  /** Where the finished file lies; there is none before. */
  readonly filePath: string;
  readonly tempPath: string;
  readonly status: DownloadStatus;
  /** Percent. */
  readonly progress: number;
  readonly totalBytes: number | null;
  readonly label: string | null;
  readonly tag: string | null;
  /** For what the app fetches for itself: no list shows it. */
  readonly hidden: boolean;
  readonly hashFile: string | null;
  /** Whose download it is; nobody else sees it. Without one, it is everybody's. */
  readonly user: number | null;
  readonly options: DownloadOptions;
  /** Seconds since 1970, as `updatedAt`. */
  readonly createdAt: number;
  readonly updatedAt: number | null;
}

export function downloadRecordFromRow(row: Row): DownloadRecord {
  const { status, hidden, config, ...values } = row;
  const name = statuses[status as number];
  if (!name) throw new Error(`Invalid value: ${status}`);
  return {
    ...(values as unknown as DownloadRecord),
    status: name,
    hidden: hidden === 1,
    options: { ...defaultDownloadOptions, ...(config !== null && JSON.parse(config as string)) },
  };
}

/** What the table has of a record, by column. The table itself gives the id. */
export function downloadRecordToRow({ id, status, options, ...values }: DownloadRecord) {
  return {
    ...values,
    status: statuses.indexOf(status),
    config: JSON.stringify(options),
  } satisfies Record<string, SqlValue>;
}
