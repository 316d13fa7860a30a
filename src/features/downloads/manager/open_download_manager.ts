import { DatabaseProvider } from "../../../core/database/database_provider";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { findDataOwner } from "../../../core/session/data_owner";
import { canKeepFiles } from "../../../platform/files/can_keep_files";
import { openPrivateFiles } from "../../../platform/files/open_private_files";
import type { DownloadRecord } from "../records/download_record";
import { transferFile } from "../transfer/transfer_file";
import { transferInWorker } from "../transfer/transfer_in_worker";
import { DownloadManager, type RunTransfer } from "./download_manager";
import { DownloadTaskStore } from "./download_task_store";

/** The app's one download manager, which the start leaves out: few visits need it. */
export function downloadManager(): DownloadManager {
  serviceRegistry.registerLazyIfAbsent(DownloadManager, () => {
    const open = () => serviceRegistry.get(DatabaseProvider).getDownloadDatabase();
    const store = new DownloadTaskStore(open, findDataOwner);
    const files = openPrivateFiles();
    // Files in memory are out of a worker's reach.
    const run: RunTransfer = async (transfer, signal, onProgress) =>
      (await canKeepFiles())
        ? transferInWorker(transfer, signal, onProgress)
        : transferFile(transfer, files, signal, onProgress);
    return new DownloadManager(store, files, run);
  });
  return serviceRegistry.get(DownloadManager);
}

/** The newest finished download of a link, if its file is still there: it plays and opens without a network. */
export const findDownloadedFile = (link: string): Promise<File | undefined> =>
  downloadManager().findDownloadedFile(link);

/** The same, also when it was downloaded in another quality than that of the link. */
export const findPlayableFile = (link: string): Promise<File | undefined> =>
  downloadManager().findPlayableFile(link);

/** The file of one download, which may be an older one of its link. */
export const readDownloadedFile = ({ filePath }: DownloadRecord): Promise<File | undefined> =>
  openPrivateFiles().read(filePath);
