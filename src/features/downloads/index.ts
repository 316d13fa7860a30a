export type { DownloadState } from "./manager/download_manager";
export { downloadManager, findDownloadedFile } from "./manager/open_download_manager";
export { MessageFileBubble } from "./message_bubble/message_file_bubble";
export { type AttachmentKind, detectAttachmentKind } from "./opening/attachment_kind";
export { openDownloadedFile } from "./opening/open_downloaded_file";
export { downloadErrorText } from "./records/download_error_text";
export type { DownloadOptions, HashAlgorithm } from "./records/download_options";
export type { DownloadFolder, DownloadRequest } from "./records/download_request";
export { DownloadCard, isUnderWay } from "./sheets/download_card";
export { DownloadError } from "./sheets/download_error";
export { showAttachmentListSheet } from "./sheets/show_attachment_list_sheet";
export {
  type DownloadBundle,
  type DownloadFileEntry,
  type DownloadSheetRequest,
  showDownloadSheet,
} from "./sheets/show_download_sheet";
export { type Download, useDownload } from "./use_download";
