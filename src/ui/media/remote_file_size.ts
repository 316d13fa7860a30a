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
    return await requestFileSize(address);
  } catch (error) {
    handleGlobalException(error);
    // Without a connection: ask again the next time.
    sizes.delete(address);
    return undefined;
  }
}

/** The same, asked anew each time. It fails where the server can't be reached. */
export async function requestFileSize(address: string, signal?: AbortSignal): Promise<number | undefined> {
  const answer = await fetch(address, { ...plainFileRequest(0), method: "HEAD", signal });
  const length = Number(answer.headers.get("content-length") ?? Number.NaN);
  return isFileAnswer(answer, address) && Number.isSafeInteger(length) ? length : undefined;
}

/**
 * How a file is asked for: without the user's cookies, and from one byte on, which also keeps servers from packing
 * it, so that its length is the length that they tell.
 */
export const plainFileRequest = (firstByte: number): RequestInit => ({
  credentials: "omit",
  headers: { range: `bytes=${firstByte}-` },
});

/** Whether a file has come: no refusal, and no page that its host shows in the place of all files for a while. */
export function isFileAnswer({ ok, headers }: Response, address: string): boolean {
  const isPage = headers.get("content-type")?.startsWith("text/html");
  const namesOtherKind = /\.(?!html?\b)\w+(?:[?#]|$)/i.test(address);
  return ok && !(isPage && namesOtherKind);
}
