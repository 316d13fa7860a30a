// What other features use of the contents. They open its screens by their names in `screens.ts`.
export {
  type ContentSummary,
  findContentList,
  readContentList,
  readContentSummary,
} from "./records/content_summary";

/** A page of the main page, which begins without its code. */
export const loadContentListPage = async () =>
  (await import("./list_page/content_list_page")).ContentListPage;
