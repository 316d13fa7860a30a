export type { DownloadState } from "./manager/download_manager";
export {
  downloadManager,
  findDownloadedFile,
  findPlayableFile,
  readDownloadedFile,
} from "./manager/open_download_manager";
export type { DownloadOptions, HashAlgorithm } from "./records/download_options";
export type { DownloadRecord } from "./records/download_record";
export type { ConversationFolder, DownloadFolder, DownloadRequest } from "./records/download_request";
export { downloadErrorCode } from "./transfer/download_failure";
export { type Download, useDownload } from "./use_download";
