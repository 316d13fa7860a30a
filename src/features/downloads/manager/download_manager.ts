import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { Notifier } from "../../../core/state/notifier";
import { isInternetDisconnected } from "../../../platform/connectivity/connectivity";
import { isForWantOfRoom } from "../../../platform/database/database";
import type { PrivateFiles } from "../../../platform/files/private_files";
import { runExclusively } from "../../../platform/locks/run_exclusively";
import { runIfFree } from "../../../platform/locks/run_if_free";
import { anySignal } from "../../../platform/signals/any_signal";
import type { Page } from "../../../ui/lists/paged_items";
import { requestFileSize } from "../../../ui/media/remote_file_size";
import { defaultDownloadOptions } from "../records/download_options";
import type { DownloadRecord, DownloadStatus } from "../records/download_record";
import { type DownloadRequest, downloadPath } from "../records/download_request";
import { DownloadFailure, downloadErrorCode, downloadErrors } from "../transfer/download_failure";
import { longestSilence, type Transfer } from "../transfer/transfer_file";
import type { DownloadTaskStore } from "./download_task_store";

/** How far the download of a link is, whoever started it. */
export interface DownloadState {
  readonly status: DownloadStatus;
  /** From 0 to 1. */
  readonly progress: number;
  /** For `downloadErrorText`, after a failure. */
  readonly errorCode?: number;
}

export type RunTransfer = (
  transfer: Transfer,
  signal: AbortSignal,
  onProgress: (fraction: number) => void,
) => Promise<void>;

type Work = (signal: AbortSignal) => Promise<DownloadState>;

interface Running {
  readonly cancelling: AbortController;
  readonly end: Promise<DownloadState>;
}

const pageSize = 30;
const idle: DownloadState = { status: "idle", progress: 0 };
const complete: DownloadState = { status: "complete", progress: 1 };
const runsElsewhere: DownloadState = {
  status: "failed",
  progress: 0,
  errorCode: downloadErrors.alreadyRunning,
};

/**
 * Fetches files for all features. A link is downloaded once at a time, in whatever window. A file lies at its
 * path only when it is whole: that, not its row, says whether there is a download.
 */
export class DownloadManager {
  readonly #store: DownloadTaskStore;
  readonly #files: PrivateFiles;
  readonly #transfer: RunTransfer;
  readonly #states = new Map<string, Notifier<DownloadState>>();
  readonly #running = new Map<string, Running>();

  constructor(store: DownloadTaskStore, files: PrivateFiles, transfer: RunTransfer) {
    this.#store = store;
    this.#files = files;
    this.#transfer = transfer;
  }

  /** The state of a link's download, for all who show it. */
  stateOf(link: string): Notifier<DownloadState> {
    let state = this.#states.get(link);
    if (!state) {
      state = new Notifier(idle);
      this.#states.set(link, state);
    }
    return state;
  }

  /** Downloads the file and gives how that ended; it never fails. A download that runs already is joined. */
  startDownloadTask(request: DownloadRequest): Promise<DownloadState> {
    return this.#run(request.link, (signal) => this.#download(request, signal), runsElsewhere);
  }

  /** Ends a running download and throws away what has come. */
  cancelDownloadTask(link: string): void {
    this.#running.get(link)?.cancelling.abort();
  }

  /** Finds out whether the link was downloaded before, at another time or in another window. */
  async attachFinishedDownload(link: string): Promise<void> {
    const state = this.stateOf(link);
    const before = state.value;
    const file = await this.findDownloadedFile(link);
    if (this.#running.has(link) || state.value !== before) return;
    if (file) state.value = complete;
    else if (state.value.status === "complete") state.value = idle;
  }

  /** The newest finished download of a link that is still there. */
  async findDownloadedFile(link: string): Promise<File | undefined> {
    return this.#readFirst(await this.#store.listDownloadsOfLink(link));
  }

  /** What plays in the place of a link: its own file, or one that was taken in another quality. */
  async findPlayableFile(link: string): Promise<File | undefined> {
    return (
      (await this.findDownloadedFile(link)) ??
      this.#readFirst(await this.#store.listFinishedDownloadsByTag(link))
    );
  }

  /** What the user has downloaded, the newest first, page by page. */
  async listDownloadRecords(before?: number): Promise<Page<DownloadRecord, number>> {
    const items = await this.#store.listVisibleDownloadRecords(pageSize, before);
    return { items, next: items.length === pageSize ? items.at(-1)!.id : undefined };
  }

  /** What was downloaded with a tag and is still there, the newest first. */
  async listDownloadedFilesByTag(tag: string): Promise<DownloadRecord[]> {
    const records = await this.#store.listFinishedDownloadsByTag(tag);
    const files = await Promise.all(records.map(({ filePath }) => this.#files.read(filePath)));
    return records.filter((_, place) => files[place]);
  }

  /** Deletes a download with its file. One that runs ends. */
  async deleteDownload(id: number): Promise<void> {
    const record = await this.#store.findDownloadRecord(id);
    if (!record) return;
    const { link, filePath, tempPath } = record;
    if (record.status === "running") {
      this.cancelDownloadTask(link);
      await this.#running.get(link)?.end;
    }
    const removeFiles = async () => {
      for (const path of [filePath, tempPath]) await this.#files.remove(path).catch(handleGlobalException);
    };
    // Before their row: should the app end meanwhile, the user can delete it again.
    await removeFiles();
    await this.#store.deleteDownloadRecord(id);
    // Another window may have finished the file in between.
    await removeFiles();
    await this.attachFinishedDownload(link);
  }

  /** Deletes all that was downloaded from a link, such as a package once it is installed. */
  async deleteDownloadsOfLink(link: string): Promise<void> {
    for (const { id } of await this.#store.listDownloadsOfLink(link)) await this.deleteDownload(id);
  }

  /** Goes on with the downloads that a closed window left behind. Hidden ones wait for their feature. */
  async resumeInterruptedDownloads(): Promise<void> {
    for (const { id, link } of await this.#store.listRunningDownloads()) {
      void this.#run(link, (signal) => this.#resume(id, signal), idle);
    }
  }

  async #readFirst(records: readonly DownloadRecord[]): Promise<File | undefined> {
    for (const { filePath } of records) {
      const file = await this.#files.read(filePath);
      if (file) return file;
    }
    return undefined;
  }

  /** Does the work on a link, once at a time. Where another window is at it, `taken` is how that ends here. */
  #run(link: string, work: Work, taken: DownloadState): Promise<DownloadState> {
    const running = this.#running.get(link);
    if (running) return running.end;
    const cancelling = new AbortController();
    const end = this.#follow(link, work, taken, cancelling.signal);
    this.#running.set(link, { cancelling, end });
    this.stateOf(link).value = { status: "initialing", progress: 0 };
    return end;
  }

  async #follow(link: string, work: Work, taken: DownloadState, signal: AbortSignal): Promise<DownloadState> {
    const lock = `download ${link}`;
    let end: DownloadState | undefined;
    try {
      end = await runIfFree(lock, () => work(signal));
      // The file is shown here too as soon as the other window has it.
      if (!end)
        void runExclusively(lock, () => this.attachFinishedDownload(link)).catch(handleGlobalException);
    } catch (error) {
      end = { ...this.#describeFailure(error, signal), progress: this.stateOf(link).value.progress };
    }
    this.#running.delete(link);
    this.stateOf(link).value = end ?? taken;
    return end ?? taken;
  }

  #describeFailure(error: unknown, signal: AbortSignal): Omit<DownloadState, "progress"> {
    if (signal.aborted) return { status: "canceled" };
    handleGlobalException(error);
    return { status: "failed", errorCode: downloadErrorCode(error) };
  }

  async #download(request: DownloadRequest, signal: AbortSignal): Promise<DownloadState> {
    const { link, label = null, tag = null, hidden = false, hashFile = null } = request;
    const wanted = {
      link,
      label,
      tag,
      hidden,
      hashFile,
      options: { ...defaultDownloadOptions, ...request.options },
    };
    if (isInternetDisconnected()) throw new DownloadFailure(downloadErrors.noConnection);

    const [earlier] = await this.#store.listDownloadsOfLink(link);
    const isThere = earlier && (await this.#files.read(earlier.filePath)) !== undefined;
    if (isThere && wanted.options.conflictStrategy === "abort") return complete;
    if (earlier && !isThere && earlier.status !== "canceled") {
      return this.#fetch({ ...earlier, ...wanted }, signal);
    }

    const totalBytes = await askSize(wanted, signal);
    const taskId = crypto.randomUUID();
    const added = await this.#store.insertDownloadRecord({
      ...wanted,
      taskId,
      filePath: downloadPath(request),
      tempPath: `downloads/unfinished/${taskId}`,
      status: "running",
      progress: 0,
      totalBytes,
    });
    // A file that lies there without a row is none of this download.
    await this.#files.remove(added.filePath);
    return this.#fetch(added, signal, totalBytes);
  }

  async #resume(id: number, signal: AbortSignal): Promise<DownloadState> {
    const record = await this.#store.findDownloadRecord(id);
    // Another window may have been quicker.
    if (record?.status !== "running") return record?.status === "complete" ? complete : idle;
    return this.#fetch(record, signal);
  }

  /** Gets the file of a row, or what it lacks, and keeps the row in step. */
  async #fetch(
    record: DownloadRecord,
    signal: AbortSignal,
    knownSize?: number | null,
  ): Promise<DownloadState> {
    const { link, filePath, tempPath } = record;
    const state = this.stateOf(link);
    let { totalBytes } = record;
    const store = (status: DownloadStatus) => {
      const progress = status === "complete" ? 100 : Math.floor(state.value.progress * 100);
      const row = { ...record, status, progress, totalBytes };
      return this.#store.updateDownloadRecord(row).catch(handleGlobalException);
    };
    // It is there when a window closed between the last two steps.
    if (!(await this.#files.read(filePath))) {
      try {
        totalBytes = knownSize === undefined ? await askSize(record, signal) : knownSize;
        // Another file lies there now.
        if (totalBytes !== record.totalBytes) await this.#files.remove(tempPath);
        state.value = { status: "running", progress: 0 };
        await store("running");
        await this.#transfer({ ...record, totalBytes }, signal, (progress) => {
          state.value = { status: "running", progress };
        });
        await this.#files.move(tempPath, filePath);
      } catch (error) {
        // Bringing it into its place may take as much room again.
        if (signal.aborted || isForWantOfRoom(error)) await this.#files.remove(tempPath);
        await store(signal.aborted ? "canceled" : "failed");
        throw error;
      }
    }
    if ((await store("complete")) !== false) return complete;
    // The user has deleted it in another window.
    await this.#files.remove(filePath);
    return idle;
  }
}

/** The size that the server tells, where it is to be asked. */
async function askSize(
  { link, options }: Pick<DownloadRecord, "link" | "options">,
  signal: AbortSignal,
): Promise<number | null> {
  if (!/^https?:/i.test(link)) throw new DownloadFailure(downloadErrors.notDownloadable);
  if (!options.allowGetTotalSize) return null;
  let size: number | undefined;
  try {
    size = await requestFileSize(link, anySignal([signal, AbortSignal.timeout(longestSilence)]));
  } catch (cause) {
    throw new DownloadFailure(downloadErrors.noConnection, { cause });
  }
  if (size === undefined) throw new DownloadFailure(downloadErrors.notDownloadable);
  return size;
}
