/** The app's own files, out of sight of the user: texts, sounds and pictures by paths such as "documents/home.json". */
export interface PrivateFiles {
  /** The names of the files in a folder; none when there is no such folder. */
  list(folder: string): Promise<string[]>;
  /** Gives nothing for an empty file: that may be all of one whose writing was cut short. */
  read(path: string): Promise<File | undefined>;
  /** Replaces the file in one step: cut short, the old one stays. */
  write(path: string, content: Blob | string): Promise<void>;
  remove(path: string): Promise<void>;
  /** Gives the file another path, in one step. A file that lies there is replaced. */
  move(from: string, to: string): Promise<void>;
  /** Opens a file to write it piece by piece. In a browser's private files only a worker may, one at a time for each file. */
  openWriter(path: string): Promise<FileWriter>;
}

export interface FileWriter {
  readonly size: number;
  /** Fails with a "QuotaExceededError" when the device has no room. */
  append(bytes: Uint8Array): void;
  /** Throws away all that was written. */
  clear(): void;
  close(): void;
}

export const documentsFolder = "documents";
