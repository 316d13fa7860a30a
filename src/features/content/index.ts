// What other features use of the contents. They open its screens by their names in `screens.ts`.
export { ContentBlocks } from "./blocks/content_blocks";
export { commentChanges } from "./comments/comments_holder";
export { showReportDialog } from "./comments/show_report_dialog";
export { ContentRepository } from "./content_repository";
export { ContentFacts } from "./details/content_facts";
export { showContentDownloads } from "./details/show_content_downloads";
export { sendAddView } from "./item_views";
export { markChanges } from "./marks/mark_holder";
export { MarkTool } from "./marks/mark_tool";
export { useMark } from "./marks/use_mark";
export { fileKindOf } from "./records/content_block";
export { readContentDetails } from "./records/content_details";
export { type ContentSummary, readContentList } from "./records/content_summary";
export type { ItemRef } from "./records/item_ref";
export { NothingFound } from "./section/nothing_found";
