import { handleGlobalException } from "../../core/logging/handle_global_exception";

const sizes = new Map<string, Promise<number | undefined>>();

/** How large a file on the web is, where its server tells. Each address is asked once. */
export function readRemoteFileSize(address: string): Promise<number | undefined> {
  let size = sizes.get(address);
  if (!size) {
    size = askServer(address);
    sizes.set(address, size);
  }
  return size;
}

async function askServer(address: string): Promise<number | undefined> {
  try {
    const { ok, headers } = await fetch(address, { method: "HEAD", credentials: "omit" });
    const length = Number(headers.get("content-length") ?? Number.NaN);
    return ok && Number.isSafeInteger(length) ? length : undefined;
  } catch (error) {
    handleGlobalException(error);
    // Without a connection: ask again the next time.
    sizes.delete(address);
    return undefined;
  }
}
