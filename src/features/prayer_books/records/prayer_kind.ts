import type { PrayerBookDatabase } from "../../../core/database/prayer_book_databases";

/**
 * The kinds of texts, in the order in which the service and the favourites count them. The two editions of the Sahifa
 * are two kinds.
 */
export const prayerKinds = ["pray", "mafatih", "sahifeh", "nahjol", "sahifehKamel"] as const;
export type PrayerKind = (typeof prayerKinds)[number];

/** The book in which the texts of a kind lie. Prayers lie in several, the collections. */
export const booksOfKinds = {
  mafatih: "mafatih",
  sahifeh: "sahifeSajadiye",
  nahjol: "nahjolbalagheh",
  sahifehKamel: "sahifeSajadiye",
} as const satisfies Record<Exclude<PrayerKind, "pray">, PrayerBookDatabase>;

/** The screen that reads each kind. */
export const prayerReaderScreens = {
  pray: "prayer_details",
  mafatih: "mafatih_details",
  sahifeh: "sahifeh_details",
  nahjol: "nahjolbalaghe_details",
  sahifehKamel: "sahifeh_kamel_detail",
} as const satisfies Record<PrayerKind, string>;
