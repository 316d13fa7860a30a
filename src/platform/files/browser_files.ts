import type { PrivateFiles } from "./private_files";

/** The browser's private file system. */
export class BrowserFiles implements PrivateFiles {
  async list(folder: string): Promise<string[]> {
    const names: string[] = [];
    const directory = await unlessMissing(openFolder(folder.split("/"), false));
    for await (const [name, entry] of directory?.entries() ?? []) if (entry.kind === "file") names.push(name);
    return names;
  }

  async read(path: string): Promise<Blob | undefined> {
    const file = await unlessMissing(openFile(path, false));
    return file?.getFile();
  }

  async write(path: string, content: Blob | string): Promise<void> {
    const writer = await (await openFile(path, true)).createWritable();
    try {
      await writer.write(content);
    } catch (error) {
      await writer.abort();
      throw error;
    }
    await writer.close();
  }

  async remove(path: string): Promise<void> {
    const { folder, name } = split(path);
    await unlessMissing(openFolder(folder, false).then((directory) => directory.removeEntry(name)));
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
