export { type QuranSearchField, searchQuranVerses } from "./text_search/search_quran_verses";
