export type DownloadMediaKind = "Sound" | "Video" | "Image";

export interface DownloadFileEntry {
  readonly link: string;
  /** The bit rate of a sound, the height of a picture. */
  readonly quality: number;
}

/** One sound, video or picture in the qualities that there are. */
export interface DownloadBundle {
  /** By which it is played on its page: whatever quality is downloaded plays there. */
  readonly link: string;
  readonly title: string;
  /** What it is called away from its page, among the downloads and on the lock screen; the title if nothing is given. */
  readonly label?: string;
  readonly description?: string;
  readonly kind: DownloadMediaKind;
  readonly entries: readonly DownloadFileEntry[];
}
