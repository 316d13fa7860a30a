// What other features use of the contents. They open its screens by their names in `screens.ts`.
export { ContentListPage } from "./list_page/content_list_page";
export { readContentList } from "./records/content_summary";
