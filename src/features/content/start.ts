// What the main page needs of the contents, apart from `index.ts`, whose code a start would load as a whole.
export { type ContentSummary, findContentList, readContentSummary } from "./records/content_summary";

/** Pages of the main page, which begins without their code. */
export const loadContentListPage = async () =>
  (await import("./list_page/content_list_page")).ContentListPage;
export const loadFavoritesPage = async () => (await import("./favorites/favorites_page")).FavoritesPage;
