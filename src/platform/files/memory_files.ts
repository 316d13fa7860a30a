import type { PrivateFiles } from "./private_files";

/** Files that end with the process, for tests and for browsers without private files. */
export class MemoryFiles implements PrivateFiles {
  readonly #files = new Map<string, Blob>();

  async list(folder: string): Promise<string[]> {
    const inFolder = [...this.#files.keys()].filter((path) => path.startsWith(`${folder}/`));
    return inFolder.map((path) => path.slice(folder.length + 1)).filter((name) => !name.includes("/"));
  }

  async read(path: string): Promise<Blob | undefined> {
    return this.#files.get(path);
  }

  async write(path: string, content: Blob | string): Promise<void> {
    this.#files.set(path, new Blob([content]));
  }

  async remove(path: string): Promise<void> {
    this.#files.delete(path);
  }
}
