import { serviceRegistry } from "../../../core/registry/service_registry";
import { DataSyncManager } from "../../../core/sync/data_sync_manager";
import type { Place, PlaceSource } from "../../../ui/inputs/location_holder";
import { PlaceRepository } from "./place_repository";
import { citiesSync } from "./sync_cities";

/** The countries. Where the phone has none, they are fetched first, with all that lies in them. */
export async function loadCountries(): Promise<readonly Place[]> {
  const places = new PlaceRepository();
  const stored = await places.readCountries();
  if (stored.length > 0) return stored;
  await serviceRegistry.get(DataSyncManager).runEntitySyncJob(citiesSync);
  const fetched = await places.readCountries();
  if (fetched.length === 0) throw new Error("There are no cities");
  return fetched;
}

/** For those who choose a city, also on a phone that has none yet. */
export const placesToChoose = (): PlaceSource =>
  Object.assign(new PlaceRepository(), { readCountries: loadCountries });
