import type { PrebuiltDatabase } from "./prebuilt_database";

const book = (name: PrebuiltDatabase["name"]): PrebuiltDatabase => ({ name, isReadOnly: true });

/** The prayer books that can be downloaded. A book's place in this list is its code on the server. */
export const prayerBookDatabases = {
  nahjolbalagheh: book("nahjolbalagheh.db"),
  mafatih: book("mafatih.db"),
  sahifeSajadiye: book("sahifeSajadiye.db"),
  imamZamanSpecial: book("imamZamanSpecial.db"),
  famousPray: book("famousPray.db"),
  activityPray: book("activityPray.db"),
};

export type PrayerBookDatabase = keyof typeof prayerBookDatabases;
