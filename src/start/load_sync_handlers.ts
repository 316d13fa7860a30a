import type { EntitySyncHandler } from "../core/sync/entity_sync_handler";

/** How each feature brings its data in step with the service. The order is that in which they run. */
export async function loadSyncHandlers(): Promise<EntitySyncHandler[]> {
  const handlers = await Promise.all([
    import("../features/home").then(({ homeSyncHandler }) => [homeSyncHandler]),
    import("../features/calendar").then(({ calendarSyncHandlers }) => calendarSyncHandlers),
    import("../features/places").then(({ citiesSync }) => [citiesSync]),
    import("../features/notes").then(({ noteSyncHandlers }) => noteSyncHandlers),
    import("../features/doubts").then(({ doubtSync }) => [doubtSync]),
    import("../features/ideas").then(({ ideaSync }) => [ideaSync]),
  ]);
  return handlers.flat();
}
