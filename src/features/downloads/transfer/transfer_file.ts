import type { FileWriter, PrivateFiles } from "../../../platform/files/private_files";
import { plainFileRequest } from "../../../ui/media/remote_file_size";
import { checkDownloadHealth, type ExpectedFile } from "./check_download_health";
import { DownloadFailure, downloadErrors } from "./download_failure";

export interface Transfer extends ExpectedFile {
  readonly link: string;
  /** Where the file is written. What lies there already is its beginning. */
  readonly tempPath: string;
}

/** After so long without a byte a server counts as gone. */
export const longestSilence = 120_000;

/** Writing costs about as much for a few bytes as for many. */
const pieceSize = 4 * 1024 * 1024;
const timeBetweenReports = 300;

/**
 * Fetches a file, or the rest of one, and looks whether it is whole. It fails with a `DownloadFailure`, or with
 * the signal's reason; after a lost connection what has come stays for the next time.
 */
export async function transferFile(
  transfer: Transfer,
  files: PrivateFiles,
  signal: AbortSignal,
  onProgress: (fraction: number) => void,
  silence = longestSilence,
): Promise<void> {
  const { link, tempPath, totalBytes, options } = transfer;
  const silent = new AbortController();
  let watch: ReturnType<typeof setTimeout> | undefined;
  const waitForBytes = () => {
    clearTimeout(watch);
    watch = setTimeout(() => silent.abort(), silence);
  };

  const writer = await files.openWriter(tempPath);
  try {
    waitForBytes();
    if (writer.size === 0 || writer.size !== totalBytes) {
      const answer = await requestRest(link, writer, totalBytes, AbortSignal.any([signal, silent.signal]));
      let lastReport = 0;
      await write(answer, writer, (received) => {
        waitForBytes();
        if (totalBytes === null || Date.now() - lastReport < timeBetweenReports) return;
        lastReport = Date.now();
        onProgress(Math.min(received / totalBytes, 1));
      });
    }
  } catch (error) {
    writer.close();
    const isFull = (error as Error).name === "QuotaExceededError";
    if (signal.aborted || silent.signal.aborted || isFull) await files.remove(tempPath);
    signal.throwIfAborted();
    if (silent.signal.aborted) throw new DownloadFailure(undefined, { cause: error });
    if (error instanceof DownloadFailure) throw error;
    // That is how requests and their bodies fail when the connection does.
    const isDisconnected = error instanceof TypeError;
    throw new DownloadFailure(isDisconnected ? downloadErrors.noConnection : downloadErrors.other, {
      cause: error,
    });
  } finally {
    clearTimeout(watch);
  }
  writer.close();

  const file = (await files.read(tempPath))!;
  if (options.corruptedFileStrategy === "delete" && !(await checkDownloadHealth(file, transfer))) {
    await files.remove(tempPath);
    throw new DownloadFailure(downloadErrors.other);
  }
}

/** Asks for what the file lacks, and for all of it where the server has no such rest. */
async function requestRest(
  link: string,
  writer: FileWriter,
  totalBytes: number | null,
  signal: AbortSignal,
): Promise<Response> {
  const answer = await fetch(link, { ...plainFileRequest(writer.size), signal });
  const hasNoSuchRest = answer.status === 416 && writer.size > 0;
  if (!answer.ok && !hasNoSuchRest) throw new DownloadFailure(downloadErrors.other);
  const end = writer.size + Number(answer.headers.get("content-length"));
  if (writer.size === 0 || (answer.status === 206 && end === totalBytes)) return answer;
  await answer.body?.cancel();
  writer.clear();
  return requestRest(link, writer, totalBytes, signal);
}

async function write(
  answer: Response,
  writer: FileWriter,
  onReceived: (size: number) => void,
): Promise<void> {
  const piece = new Uint8Array(pieceSize);
  let filled = 0;
  const flush = () => {
    writer.append(piece.subarray(0, filled));
    filled = 0;
  };
  const reader = answer.body!.getReader();
  try {
    for (let next = await reader.read(); !next.done; next = await reader.read()) {
      for (let rest = next.value; rest.length > 0; ) {
        const part = rest.subarray(0, pieceSize - filled);
        piece.set(part, filled);
        filled += part.length;
        rest = rest.subarray(part.length);
        if (filled === pieceSize) flush();
      }
      onReceived(writer.size + filled);
    }
  } finally {
    flush();
  }
}
