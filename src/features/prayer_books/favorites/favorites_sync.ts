import { ApiError, isPassingFailure } from "../../../core/api/api_error";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { hasAccessToken } from "../../../core/session/session_tokens";
import { DataSyncManager } from "../../../core/sync/data_sync_manager";
import type { EntitySyncHandler } from "../../../core/sync/entity_sync_handler";
import { timeBeforeFirstSync } from "../../../core/sync/sync_bookkeeping";
import { syncHandlerNames } from "../../../core/sync/sync_handler_names";
import { prayerKinds } from "../records/prayer_kind";
import { favoriteRows } from "./favorite_rows";
import { prayerFavorites } from "./prayer_favorites";

/** Sends what was marked or removed without an account or a network, though its list is never opened. */
export const favoritesSync: EntitySyncHandler = {
  name: syncHandlerNames.prayerFavorites,
  // The app begins anew when another user signs in, and only then hears of all that his account has.
  needsSync: async (forced, since) =>
    hasAccessToken() && (forced || since === timeBeforeFirstSync || (await findUnsentKinds()).length > 0),
  async sync({ since }) {
    const kinds = since === timeBeforeFirstSync ? prayerKinds : await findUnsentKinds();
    for (const kind of kinds) await prayerFavorites().sync(kind).catch(passByRefusal);
  },
};

/** One kind that the service refuses doesn't keep the others from it. */
function passByRefusal(error: unknown): void {
  if (!(error instanceof ApiError) || isPassingFailure(error)) throw error;
}

/** What the service has not listed yet may have been refused. */
async function findUnsentKinds() {
  const unsent = (await favoriteRows.list()).filter(({ isRemoved, isKnown }) => isRemoved || !isKnown);
  return prayerKinds.filter((kind) => unsent.some((row) => row.kind === kind));
}

/** For who has just signed in: a new phone gets all that his account has. It never fails. */
export async function fetchFavorites(): Promise<void> {
  if (hasAccessToken()) await serviceRegistry.get(DataSyncManager).runEntitySyncJob(favoritesSync, true);
}
