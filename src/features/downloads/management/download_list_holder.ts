import { RequestHolder } from "../../../core/state/request_holder";
import { downloadManager } from "../manager/open_download_manager";
import type { DownloadRecord } from "../records/download_record";

/** What the user has downloaded, the newest first. */
export class DownloadListHolder extends RequestHolder<readonly DownloadRecord[]> {
  constructor() {
    super(() => downloadManager().listDownloadRecords());
  }

  async delete(download: DownloadRecord): Promise<void> {
    await downloadManager().deleteDownload(download.id);
    if (this.state.status !== "success") return;
    this.emit({ ...this.state, data: this.state.data.filter(({ id }) => id !== download.id) });
  }
}
