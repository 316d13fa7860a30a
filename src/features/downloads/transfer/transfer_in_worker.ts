import { onSleep } from "../../../platform/window_sleep/window_sleep";
import { DownloadFailure } from "./download_failure";
import type { Transfer } from "./transfer_file";

/** What the worker says: how far it is, and last how it ended. */
export type TransferNews = number | "complete" | { readonly errorCode: number | undefined };

/** As `transferFile`, in a worker of its own: only there a browser writes files piece by piece. */
export function transferInWorker(
  transfer: Transfer,
  signal: AbortSignal,
  onProgress: (fraction: number) => void,
): Promise<void> {
  let worker: Worker;
  const cancel = () => worker.postMessage("cancel");
  let stopListening = () => {};
  return new Promise<void>((resolve, reject) => {
    const start = () => {
      worker = new Worker(new URL("./transfer_worker.ts", import.meta.url), { type: "module" });
      worker.onmessage = ({ data: news }: MessageEvent<TransferNews>) => {
        if (typeof news === "number") onProgress(news);
        else if (news === "complete") resolve();
        else reject(signal.aborted ? signal.reason : new DownloadFailure(news.errorCode));
      };
      worker.onerror = ({ message }) => reject(new Error(message || "the download worker did not start"));
      worker.postMessage(transfer);
      if (signal.aborted) cancel();
    };
    start();
    signal.addEventListener("abort", cancel);
    // Standing still it would keep the file from the others. It goes on from what it has got by then.
    stopListening = onSleep((awake) => {
      worker.terminate();
      void awake.then(start);
    });
  }).finally(() => {
    stopListening();
    worker.terminate();
  });
}
