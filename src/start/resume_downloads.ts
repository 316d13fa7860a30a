import { waitForInternet } from "../platform/connectivity/connectivity";

/** Goes on with the downloads that a closed window left behind, as soon as there is a connection. */
export async function resumeDownloads(): Promise<void> {
  await waitForInternet();
  const { downloadManager } = await import("../features/downloads/manager/open_download_manager");
  await downloadManager().resumeInterruptedDownloads();
}
