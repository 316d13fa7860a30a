// What other features use of the prayer books.
export { prayerReaderScreens } from "./records/prayer_kind";
export { type SearchedTexts, searchInService as searchPrayerBook } from "./sources/searched_texts";
