import type { PrayerBookDatabase } from "../../../core/database/prayer_book_databases";
import type { TextKey } from "../../../l10n/texts";
import type { IconName } from "../../../ui/controls/icon";

/** What each book is known by: the key of its name, its icon and its colour. */
export const bookLooks = {
  nahjolbalagheh: { name: "nahj_al_balagha", icon: "prayer_nahjolbalaghe", color: "#514c82" },
  mafatih: { name: "mafatih_al_jinan", icon: "prayer_mafatih", color: "#458cb5" },
  sahifeSajadiye: { name: "sahifa_al_sajjadiya", icon: "prayer_sahifeh", color: "#47417d" },
  imamZamanSpecial: {
    name: "supplications_and_ziyarat_specific_to_imam_mahdi_and_his_reappearance",
    icon: "prayer_fajr",
    color: "#6582ff",
  },
  famousPray: { name: "famous_supplications", icon: "prayer_famous", color: "#23aaab" },
  activityPray: { name: "deeds_and_supplications", icon: "prayer_activity", color: "#d5a054" },
} as const satisfies Record<PrayerBookDatabase, { name: TextKey; icon: IconName; color: string }>;
