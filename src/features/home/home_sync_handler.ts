import type { EntitySyncHandler } from "../../core/sync/entity_sync_handler";
import { syncHandlerNames } from "../../core/sync/sync_handler_names";
import { HomeRepository } from "./home_repository";

/** Stores the newest home page when the service has told that there is one, and lets the service know. */
export const homeSyncHandler: EntitySyncHandler = {
  name: syncHandlerNames.home,
  kind: "home",
  needsSync: async (forced) => forced,
  async sync() {
    await new HomeRepository().fetchPage();
  },
};
