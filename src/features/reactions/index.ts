// What users leave on an item of any kind: likes, bookmarks, comments, reports and counts of views.
export { commentChanges } from "./comments/comments_holder";
export type { ItemKind, ItemRef } from "./item_ref";
export { readViewCount, sendAddView } from "./item_views";
export { markChanges } from "./marks/mark_holder";
export { MarkTool } from "./marks/mark_tool";
export { type ShownMark, useMark } from "./marks/use_mark";
export { showReportDialog } from "./reports/show_report_dialog";
