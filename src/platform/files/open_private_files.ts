import { canKeepFiles } from "./can_keep_files";
import { MemoryFiles } from "./memory_files";
import type { PrivateFiles } from "./private_files";
import { WindowFiles } from "./window_files";

let files: PrivateFiles | undefined;

/** The app's own files. Where the browser has no place for them, they end with the window. */
export function openPrivateFiles(): PrivateFiles {
  files ??= filesFrom(canKeepFiles().then((canKeep) => (canKeep ? new WindowFiles() : new MemoryFiles())));
  return files;
}

/** Files of a place that is still looked for. */
const filesFrom = (place: Promise<PrivateFiles>): PrivateFiles => ({
  list: async (folder) => (await place).list(folder),
  read: async (path) => (await place).read(path),
  write: async (path, content) => (await place).write(path, content),
  remove: async (path) => (await place).remove(path),
  move: async (from, to) => (await place).move(from, to),
  openWriter: async (path) => (await place).openWriter(path),
});
