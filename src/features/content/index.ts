// What other features use of the contents. They open its screens by their names in `screens.ts`.
export { ContentBlocks } from "./blocks/content_blocks";
export { ContentRepository } from "./content_repository";
export { ContentFacts } from "./details/content_facts";
export { showContentDownloads } from "./details/show_content_downloads";
export { fileKindOf } from "./records/content_block";
export { readContentDetails } from "./records/content_details";
export { type ContentSummary, readContentList } from "./records/content_summary";
