import type { Database } from "../../platform/database/database";
import { serviceRegistry } from "../registry/service_registry";
import { DatabaseProvider } from "./database_provider";
import type { PrebuiltDatabase } from "./prebuilt_database";

/** The database with the user's own data. */
export const openApplicationDatabase = (): Promise<Database> =>
  serviceRegistry.get(DatabaseProvider).getOrOpenApplicationDatabase();

/** One of `assetDatabases` or `prayerBookDatabases`. */
export const openPrebuiltDatabase = (database: PrebuiltDatabase): Promise<Database> =>
  serviceRegistry.get(DatabaseProvider).openPrebuiltDatabase(database);
