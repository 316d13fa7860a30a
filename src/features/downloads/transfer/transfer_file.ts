import { isForWantOfRoom } from "../../../platform/database/database";
import type { FileWriter, PrivateFiles } from "../../../platform/files/private_files";
import { anySignal } from "../../../platform/signals/any_signal";
import { isFileAnswer, plainFileRequest } from "../../../ui/media/remote_file_size";
import { checkDownloadHealth, type ExpectedFile } from "./check_download_health";
import { DownloadFailure, downloadErrorCode, downloadErrors } from "./download_failure";

export interface Transfer extends ExpectedFile {
  readonly link: string;
  /** Where the file is written. What lies there already is its beginning. */
  readonly tempPath: string;
}

type ShowProgress = (fraction: number) => void;

/** After so long without a byte a server counts as gone. */
export const longestSilence = 120_000;
/** A timer that comes later than this has stood still in between. */
const longestWaitForTimer = 10_000;

/** Writing costs about as much for a few bytes as for many, so they wait for more, though not for long. */
const pieceSize = 4 * 1024 * 1024;
const longestWait = 300;

/**
 * Fetches a file, or the rest of one, and looks whether it is whole. It fails with a `DownloadFailure`, or with
 * the signal's reason; after a lost connection what has come stays for the next time.
 */
export async function transferFile(
  transfer: Transfer,
  files: PrivateFiles,
  signal: AbortSignal,
  onProgress: ShowProgress,
  silence = longestSilence,
): Promise<void> {
  const { tempPath, options } = transfer;
  const silent = new AbortController();
  let watch: ReturnType<typeof setTimeout> | undefined;
  let wasFrozen = false;
  const waitForBytes = () => {
    clearTimeout(watch);
    const latestEnd = Date.now() + silence + longestWaitForTimer;
    watch = setTimeout(() => {
      wasFrozen = Date.now() > latestEnd;
      silent.abort();
    }, silence);
  };

  waitForBytes();
  try {
    const writer = await files.openWriter(tempPath);
    try {
      await fill(writer, transfer, anySignal([signal, silent.signal]), waitForBytes, onProgress);
    } finally {
      writer.close();
    }
  } catch (error) {
    // The browser had frozen the app, which could not hear the server. Another connection brings the rest.
    if (wasFrozen && !signal.aborted) return transferFile(transfer, files, signal, onProgress, silence);
    if (signal.aborted || silent.signal.aborted || isForWantOfRoom(error)) await files.remove(tempPath);
    signal.throwIfAborted();
    throw silent.signal.aborted ? new DownloadFailure(undefined, { cause: error }) : describeError(error);
  } finally {
    clearTimeout(watch);
  }

  const file = await files.read(tempPath);
  const isWanted =
    file && (options.corruptedFileStrategy === "none" || (await checkDownloadHealth(file, transfer)));
  if (!isWanted) {
    await files.remove(tempPath);
    throw new DownloadFailure(downloadErrors.other);
  }
}

function describeError(error: unknown): DownloadFailure {
  if (error instanceof DownloadFailure) return error;
  // That is how requests and their bodies fail when the connection does.
  const isDisconnected = error instanceof TypeError;
  return new DownloadFailure(isDisconnected ? downloadErrors.noConnection : downloadErrorCode(error), {
    cause: error,
  });
}

/** Writes what the file lacks. */
async function fill(
  writer: FileWriter,
  { link, totalBytes }: Transfer,
  signal: AbortSignal,
  onBytes: () => void,
  onProgress: ShowProgress,
): Promise<void> {
  if (writer.size > 0 && writer.size === totalBytes) return;
  const answer = await requestRest(link, writer, totalBytes, signal);
  const piece = new Uint8Array(pieceSize);
  let filled = 0;
  let lastWrite = 0;
  const write = () => {
    writer.append(piece.subarray(0, filled));
    filled = 0;
    lastWrite = Date.now();
    if (totalBytes) onProgress(Math.min(writer.size / totalBytes, 1));
  };

  const reader = answer.body!.getReader();
  try {
    for (let next = await reader.read(); !next.done; next = await reader.read()) {
      onBytes();
      if (totalBytes !== null && writer.size + filled + next.value.length > totalBytes) {
        // Another file than the one that was promised, perhaps without an end.
        filled = 0;
        writer.clear();
        await reader.cancel();
        throw new DownloadFailure(downloadErrors.other);
      }
      for (let rest = next.value; rest.length > 0; ) {
        const part = rest.subarray(0, pieceSize - filled);
        piece.set(part, filled);
        filled += part.length;
        rest = rest.subarray(part.length);
        if (filled === pieceSize || Date.now() - lastWrite > longestWait) write();
      }
    }
  } finally {
    write();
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
  if (!isFileAnswer(answer, link) && !hasNoSuchRest) throw new DownloadFailure(downloadErrors.other);
  const end = writer.size + Number(answer.headers.get("content-length"));
  if (writer.size === 0 || (answer.status === 206 && end === totalBytes)) return answer;
  await answer.body?.cancel();
  writer.clear();
  return requestRest(link, writer, totalBytes, signal);
}
