import { BrowserFiles } from "./browser_files";
import { MemoryFiles } from "./memory_files";
import type { PrivateFiles } from "./private_files";

let files: PrivateFiles | undefined;

/** The app's own files. Where the browser has no place for them, they end with the window. */
export function openPrivateFiles(): PrivateFiles {
  const storage: Partial<StorageManager> | undefined = globalThis.navigator?.storage;
  files ??= storage?.getDirectory ? new BrowserFiles() : new MemoryFiles();
  return files;
}
