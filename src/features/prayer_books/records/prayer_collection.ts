/** The three collections of prayers, with the types by which the service tells them apart. */
export const prayerCollectionTypes = { imamZamanSpecial: 1, famousPray: 0, activityPray: 2 } as const;
export type PrayerCollection = keyof typeof prayerCollectionTypes;

export const prayerCollections = Object.keys(prayerCollectionTypes) as readonly PrayerCollection[];
