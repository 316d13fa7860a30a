import type { EntitySyncHandler } from "../core/sync/entity_sync_handler";

/** How each feature brings its data in step with the service. The order is that in which they run. */
export const loadSyncHandlers = (): Promise<EntitySyncHandler[]> =>
  Promise.all([import("../features/home").then(({ homeSyncHandler }) => homeSyncHandler)]);
