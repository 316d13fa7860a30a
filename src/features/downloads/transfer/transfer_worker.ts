import { BrowserFiles } from "../../../platform/files/browser_files";
import { downloadErrorCode } from "./download_failure";
import { type Transfer, transferFile } from "./transfer_file";
import type { TransferNews } from "./transfer_in_worker";

const cancelling = new AbortController();
const tell = (news: TransferNews) => self.postMessage(news);

self.onmessage = async ({ data }: MessageEvent<Transfer | "cancel">) => {
  if (data === "cancel") return cancelling.abort();
  try {
    await transferFile(data, new BrowserFiles(), cancelling.signal, tell);
    tell("complete");
  } catch (error) {
    tell({ errorCode: downloadErrorCode(error) });
  }
};
