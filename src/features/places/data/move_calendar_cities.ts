import { assetDatabases } from "../../../core/database/asset_databases";
import { DatabaseProvider } from "../../../core/database/database_provider";
import { openApplicationDatabase } from "../../../core/database/open_databases";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { addCalendarCity, selectCalendarCityByCityId } from "./selected_city";

/** Earlier builds kept the user's cities in the calendar's database. They come along, with their selection. */
export async function moveCalendarCitiesToApplicationDatabase(): Promise<void> {
  const provider = serviceRegistry.get(DatabaseProvider);
  const version = await provider.findEarlierVersion(assetDatabases.calendar);
  if (version === 0) return;
  await openApplicationDatabase();
  const earlier = provider.openEarlierDatabase(assetDatabases.calendar, version);
  const [table] = await earlier.query("SELECT 1 FROM sqlite_schema WHERE name = 'calendar_cities'");
  if (!table) return;
  const rows = await earlier.query<{ cityId: number; isSelected: number }>("SELECT * FROM calendar_cities");
  for (const { cityId } of rows) await addCalendarCity(cityId);
  const selected = rows.findLast(({ isSelected }) => isSelected === 1);
  if (selected) await selectCalendarCityByCityId(selected.cityId);
}
