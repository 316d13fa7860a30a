export type { DownloadState } from "./manager/download_manager";
export { downloadManager, findDownloadedFile } from "./manager/open_download_manager";
export { MessageFileBubble } from "./message_bubble/message_file_bubble";
export { detectAttachmentKind } from "./opening/attachment_kind";
export { openDownloadedFile } from "./opening/open_downloaded_file";
export type { HashAlgorithm } from "./records/download_options";
export type { DownloadFolder, DownloadRequest } from "./records/download_request";
export { DownloadCard, isUnderWay } from "./sheets/download_card";
export { showAttachmentListSheet } from "./sheets/show_attachment_list_sheet";
export {
  type DownloadBundle,
  type DownloadFileEntry,
  showDownloadSheet,
} from "./sheets/show_download_sheet";
export { useDownload } from "./use_download";
