import { handleGlobalException } from "../core/logging/handle_global_exception";
import { waitForInternet } from "../platform/connectivity/connectivity";

/** Goes on with the downloads that a closed window left behind, as soon as there is a connection. */
export async function resumeDownloads(): Promise<void> {
  await waitForInternet();
  const { downloadManager } = await import("../features/downloads/manager/open_download_manager");
  const resume = () => downloadManager().resumeInterruptedDownloads();
  // It may have closed while this one was open.
  document.addEventListener("visibilitychange", () => {
    if (!document.hidden) resume().catch(handleGlobalException);
  });
  await resume();
}
