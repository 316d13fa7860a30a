import { openWhenFree } from "./open_when_free";
import type { FileWriter, PrivateFiles } from "./private_files";

/** With what the language's own types lack. */
interface MovableFile extends FileSystemFileHandle {
  move(folder: FileSystemDirectoryHandle, name: string): Promise<void>;
}

/** The browser's private file system for a worker: only there every browser writes. */
export class BrowserFiles implements PrivateFiles {
  async list(folder: string): Promise<string[]> {
    const names: string[] = [];
    const directory = await unlessMissing(openFolder(folder.split("/"), false));
    for await (const [name, entry] of directory?.entries() ?? []) if (entry.kind === "file") names.push(name);
    return names;
  }

  async read(path: string): Promise<File | undefined> {
    const file = await (await unlessMissing(openFile(path, false)))?.getFile();
    // `move` may have been cut short.
    return file?.size ? file : undefined;
  }

  async write(path: string, content: Blob | string): Promise<void> {
    const unfinished = `${path}.unfinished`;
    const writer = await this.openWriter(unfinished);
    try {
      try {
        writer.clear();
        const reader = new Blob([content]).stream().getReader();
        for (let piece = await reader.read(); !piece.done; piece = await reader.read())
          writer.append(piece.value);
      } finally {
        writer.close();
      }
      await this.move(unfinished, path);
    } catch (error) {
      await this.remove(unfinished);
      throw error;
    }
  }

  async remove(path: string): Promise<void> {
    const { folder, name } = split(path);
    await unlessMissing(openFolder(folder, false).then((directory) => directory.removeEntry(name)));
  }

  async move(from: string, to: string): Promise<void> {
    const file = (await openFile(from, false)) as MovableFile;
    const { folder, name } = split(to);
    const target = await openFolder(folder, true);
    try {
      await file.move(target, name);
    } catch (error) {
      // Chromium before 124 moves none of these files. A copy has its content in one step, too, but is there empty before.
      if ((error as Error).name !== "NotAllowedError" || !("createWritable" in file)) throw error;
      const copy = await target.getFileHandle(name, { create: true });
      await (await file.getFile()).stream().pipeTo(await copy.createWritable());
      await this.remove(from);
    }
  }

  async openWriter(path: string): Promise<FileWriter> {
    const handle = await openFile(path, true);
    const file = await openWhenFree(() => handle.createSyncAccessHandle());
    let size = file.getSize();
    return {
      get size() {
        return size;
      },
      append(bytes) {
        const written = file.write(bytes as Uint8Array<ArrayBuffer>, { at: size });
        size = file.getSize();
        // Chromium tells of a full device by a number beyond all lengths.
        if (written !== bytes.length) throw new DOMException("The device is full", "QuotaExceededError");
      },
      clear() {
        file.truncate(0);
        size = 0;
      },
      close: () => file.close(),
    };
  }
}

function split(path: string): { folder: string[]; name: string } {
  const folder = path.split("/");
  return { name: folder.pop()!, folder };
}

async function openFolder(names: readonly string[], create: boolean): Promise<FileSystemDirectoryHandle> {
  let folder = await navigator.storage.getDirectory();
  for (const name of names) folder = await folder.getDirectoryHandle(name, { create });
  return folder;
}

async function openFile(path: string, create: boolean): Promise<FileSystemFileHandle> {
  const { folder, name } = split(path);
  return (await openFolder(folder, create)).getFileHandle(name, { create });
}

async function unlessMissing<T>(found: Promise<T>): Promise<T | undefined> {
  try {
    return await found;
  } catch (error) {
    if ((error as Error).name === "NotFoundError") return undefined;
    throw error;
  }
}
