/** What the lists of the Quran are divided by. */
export type Grouping = "sura" | "juz" | "hezb";
