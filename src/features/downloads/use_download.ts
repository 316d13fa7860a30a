import { useEffect } from "react";
import { Notifier } from "../../core/state/notifier";
import { useHolderState } from "../../ui/screen/use_holder";
import type { DownloadState } from "./manager/download_manager";
import { downloadManager } from "./manager/open_download_manager";
import type { DownloadRequest } from "./records/download_request";

export interface Download extends DownloadState {
  /** Starts the download, or goes on where it broke. Gives how it ended; it never fails. */
  start(): Promise<DownloadState>;
  cancel(): void;
}

const nothing = new Notifier<DownloadState>({ status: "idle", progress: 0 });

/**
 * The download of a link: everyone who shows it sees the same, and it goes on when nobody does. One that was
 * finished earlier is "complete" from the start.
 */
export function useDownload(request: DownloadRequest | undefined): Download {
  const link = request?.link;
  const state = useHolderState(link === undefined ? nothing : downloadManager().stateOf(link));
  useEffect(() => {
    if (link !== undefined) void downloadManager().attachFinishedDownload(link);
  }, [link]);
  return {
    ...state,
    start: async () => (request ? downloadManager().startDownloadTask(request) : state),
    cancel: () => link !== undefined && downloadManager().cancelDownloadTask(link),
  };
}
