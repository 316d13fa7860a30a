import type { FileWriter, PrivateFiles } from "./private_files";

/** Files that end with the process, for tests and for browsers without private files. */
export class MemoryFiles implements PrivateFiles {
  readonly #files = new Map<string, File>();

  async list(folder: string): Promise<string[]> {
    const inFolder = [...this.#files.keys()].filter((path) => path.startsWith(`${folder}/`));
    return inFolder.map((path) => path.slice(folder.length + 1)).filter((name) => !name.includes("/"));
  }

  async read(path: string): Promise<File | undefined> {
    return this.#files.get(path);
  }

  async write(path: string, content: Blob | string): Promise<void> {
    this.#put(path, [content]);
  }

  async remove(path: string): Promise<void> {
    this.#files.delete(path);
  }

  async move(from: string, to: string): Promise<void> {
    const file = this.#files.get(from);
    if (!file) throw new DOMException(`There is no ${from}`, "NotFoundError");
    this.#files.delete(from);
    this.#put(to, [file]);
  }

  async openWriter(path: string): Promise<FileWriter> {
    const read = () => this.#files.get(path)!;
    const clear = () => this.#put(path, []);
    if (!this.#files.has(path)) clear();
    return {
      get size() {
        return read().size;
      },
      append: (bytes) => this.#put(path, [read(), bytes.slice()]),
      clear,
      close: () => {},
    };
  }

  #put(path: string, content: BlobPart[]): void {
    this.#files.set(path, new File(content, path.slice(path.lastIndexOf("/") + 1)));
  }
}
