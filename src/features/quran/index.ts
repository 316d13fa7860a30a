export type { FoundVerse } from "./records/found_verse";
export { loadVerseTexts, type QuranSearchField, searchQuranVerses } from "./text_search/search_quran_verses";
