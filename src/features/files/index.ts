export { MessageFileBubble } from "./message_bubble/message_file_bubble";
export { detectAttachmentKind } from "./opening/attachment_kind";
export { openDownloadedFile } from "./opening/open_downloaded_file";
export type { DownloadBundle, DownloadFileEntry } from "./sheets/download_bundle";
export { DownloadCard, isUnderWay } from "./sheets/download_card";
export { DownloadError } from "./sheets/download_error";
export { showAttachmentListSheet } from "./sheets/show_attachment_list_sheet";
export { showDownloadSheet } from "./sheets/show_download_sheet";
