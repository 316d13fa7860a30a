/** The app's own files, out of sight of the user: texts, sounds and pictures by paths such as "documents/home.json". */
export interface PrivateFiles {
  /** The names of the files in a folder; none when there is no such folder. */
  list(folder: string): Promise<string[]>;
  read(path: string): Promise<Blob | undefined>;
  /** Replaces the file in one step: cut short, the old one stays. */
  write(path: string, content: Blob | string): Promise<void>;
  remove(path: string): Promise<void>;
}

export const documentsFolder = "documents";
