import { downloadFileNameFromLink, safeFileName } from "./download_file_name";
import type { DownloadOptions } from "./download_options";

/** Where the files lie that users have fetched from their conversations. */
export type ConversationFolder = "Cource/Messages" | "Organization" | "Ticket";

/** The folders of the features that download. */
export type DownloadFolder =
  | ConversationFolder
  | "azanSounds"
  | "Book"
  | "Content"
  | "doubts"
  | "ideas"
  | "Prayer"
  | "prayerBooks"
  | "Quran"
  | "reminderSounds";

/** What a feature wants to have on the device. */
export interface DownloadRequest {
  readonly link: string;
  readonly folder?: DownloadFolder;
  /** The end of the link when left out. */
  readonly fileName?: string;
  /** What the list of downloads calls it. */
  readonly label?: string;
  /** Finds it again among those of the same kind, or as a copy of the link that is its tag. */
  readonly tag?: string;
  /** Keeps it out of the list of downloads. Whoever asked for it also goes on with it at the next start. */
  readonly hidden?: boolean;
  /** The digest that the file must have, as hexadecimal digits, for options that check it. */
  readonly hashFile?: string;
  readonly options?: Partial<DownloadOptions>;
}

export function downloadPath({ link, folder, fileName }: DownloadRequest): string {
  const name = fileName === undefined ? downloadFileNameFromLink(link) : safeFileName(fileName);
  return `downloads/${folder ?? "others"}/${name}`;
}
