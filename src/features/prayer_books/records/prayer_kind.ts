/**
 * The kinds of texts, in the order in which the service and the favourites count them. The two editions of the Sahifa
 * are two kinds.
 */
export const prayerKinds = ["pray", "mafatih", "sahifeh", "nahjol", "sahifehKamel"] as const;
export type PrayerKind = (typeof prayerKinds)[number];
