import { ApiClient } from "../../../core/api/api_client";
import { buildApiUrl } from "../../../core/api/api_url";
import { readAnswerList } from "../../../core/api/read_answer";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { type PrayerListItem, readPrayerListItem } from "../records/book_part";
import { type PrayerKind, prayerKinds } from "../records/prayer_kind";
import { wholeCount } from "../sources/book_indexes";

/** Where the service lists the favourites of a kind, and by which key it knows their texts. */
const endpoints: Readonly<Record<PrayerKind, readonly [list: string, key: string]>> = {
  pray: ["pray/prayApi/getFavoritePrays/", "pray_id"],
  mafatih: ["mafatih/mafatihPrayingApi/getFavoriteMafatih/", "mafatih_id"],
  sahifeh: ["sahife/sahifePrayApi/getFavoriteSahife/", "sahife_id"],
  nahjol: ["nahjol/nahjolPrayApi/getFavoriteNahjols/", "nahjol_id"],
  sahifehKamel: ["sahife/sahifePrayApi/getFavoriteSahife/", "sahife_id"],
};

/** The favourites that the service keeps for the signed-in user. */
export const favoritesService = {
  async list(kind: PrayerKind): Promise<PrayerListItem[]> {
    const url = buildApiUrl(endpoints[kind][0]);
    const query = { type: prayerKinds.indexOf(kind), count: wholeCount };
    const { json } = await serviceRegistry.get(ApiClient).getApiRequest(url, { query });
    return readAnswerList(json, readPrayerListItem);
  },

  async add(kind: PrayerKind, id: number): Promise<void> {
    const url = buildApiUrl("favorite/favoriteApi/addFavorite/");
    await serviceRegistry.get(ApiClient).postApiRequest(url, { [endpoints[kind][1]]: id });
  },

  async remove(kind: PrayerKind, id: number): Promise<void> {
    const url = buildApiUrl("favorite/favoriteApi/disableFavorite/");
    await serviceRegistry.get(ApiClient).deleteApiRequest(url, { [endpoints[kind][1]]: id });
  },
};
