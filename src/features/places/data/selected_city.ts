import { JsonRecord } from "../../../core/api/json_record";
import { openApplicationDatabase } from "../../../core/database/open_databases";
import { refreshCalendarWidgets } from "../../../core/home_screen/widgets";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { Notifier } from "../../../core/state/notifier";
import type { Statement } from "../../../platform/database/database";
import { type City, type CityRow, parseCity, prayerCityToMap } from "./city";
import { PlaceRepository } from "./place_repository";

/** One of the cities that the user keeps. */
export interface SelectedCity {
  /** Of its row in the user's list. */
  readonly id: number;
  readonly cityId: number;
  readonly city: City;
  readonly isSelected: boolean;
}

interface ListRow {
  readonly id: number;
  readonly cityId: number;
  readonly isSelected: number;
}

/** A copy of the selected city, for the phone's home screen and for a list of places that has lost it. */
const copyKey = "SELECTED_CALENDAR_CITY";

/** Kept once the user has said for which city the azan is to be. */
export const horizonAnswerKey = "HORIZON_ANSWER";

/** Tehran, for a list that is empty. */
const defaultCityId = 280;

const places = new PlaceRepository();

/** Changes its value when another city is selected, or when the places have come anew. */
export const selectedCityChanges = new Notifier(0);

/** Hears of the city that another window selects. */
export function followSelectedCityElsewhere(): void {
  serviceRegistry.get(SettingsStore).onChangedElsewhere(copyKey, () => {
    selectedCityChanges.value += 1;
  });
}

/** The city whose times the app shows. */
export async function getSelectedCalendarCity(): Promise<SelectedCity | undefined> {
  const database = await openApplicationDatabase();
  await database.execute(
    "INSERT INTO calendar_cities (cityId, isSelected) SELECT ?, 1 WHERE NOT EXISTS (SELECT 1 FROM calendar_cities)",
    [defaultCityId],
  );
  const [row] = await database.query<ListRow>(
    "SELECT * FROM calendar_cities WHERE isSelected = 1 ORDER BY id DESC LIMIT 1",
  );
  if (!row) return undefined;
  const city = (await places.readCitiesById([row.cityId])).get(row.cityId) ?? readCopy(row.cityId);
  return city && { ...row, city, isSelected: true };
}

/** Whether the user has ever chosen another city than Tehran, which everybody begins with. */
export async function hasChosenCity(): Promise<boolean> {
  const database = await openApplicationDatabase();
  const chosen = "SELECT 1 FROM calendar_cities WHERE cityId <> ? LIMIT 1";
  return (await database.query(chosen, [defaultCityId])).length > 0;
}

/** The user's cities, the newest first. */
export async function listAddedCities(): Promise<SelectedCity[]> {
  const database = await openApplicationDatabase();
  const rows = await database.query<ListRow>("SELECT * FROM calendar_cities ORDER BY id DESC");
  const cities = await places.readCitiesById(rows.map(({ cityId }) => cityId));
  return rows.flatMap((row) => {
    const city = cities.get(row.cityId) ?? readCopy(row.cityId);
    return city ? [{ ...row, city, isSelected: row.isSelected === 1 }] : [];
  });
}

/** Puts a city into the user's list, once. */
export async function addCalendarCity(cityId: number): Promise<void> {
  const database = await openApplicationDatabase();
  await database.execute(
    `INSERT INTO calendar_cities (cityId, isSelected)
     SELECT ?, 0 WHERE NOT EXISTS (SELECT 1 FROM calendar_cities WHERE cityId = ?)`,
    [cityId, cityId],
  );
}

export const selectCalendarCityByCityId = (cityId: number): Promise<void> => select("cityId", cityId);

export const selectCalendarCityByRowId = (id: number): Promise<void> => select("id", id);

/** Puts a city into the user's list and selects it. That may be Tehran, which was there already. */
export async function chooseCalendarCity(cityId: number): Promise<void> {
  await addCalendarCity(cityId);
  await selectCalendarCityByCityId(cityId);
  await serviceRegistry.get(SettingsStore).write(horizonAnswerKey, true);
}

/** A city that is not in the list leaves the selection as it is. */
async function select(column: "id" | "cityId", value: number): Promise<void> {
  const statement: Statement = {
    sql: `UPDATE calendar_cities SET isSelected = (id = (SELECT max(id) FROM calendar_cities WHERE ${column} = ?))
          WHERE EXISTS (SELECT 1 FROM calendar_cities WHERE ${column} = ?)`,
    values: [value, value],
  };
  await (await openApplicationDatabase()).transaction([statement]);
  selectedCityChanges.value += 1;
  await keepSelectedCity();
  refreshCalendarWidgets().catch(handleGlobalException);
}

export async function deleteCalendarCities(ids: readonly number[]): Promise<void> {
  const database = await openApplicationDatabase();
  const sql = "DELETE FROM calendar_cities WHERE isSelected = 0 AND id IN (SELECT value FROM json_each(?))";
  await database.execute(sql, [JSON.stringify(ids)]);
}

/** Stores the copy: also before the places come anew, for a user who never chose a city. */
export async function keepSelectedCity(): Promise<void> {
  const selected = await getSelectedCalendarCity();
  if (!selected) return;
  const copy = JSON.stringify(prayerCityToMap(selected.city));
  await serviceRegistry.get(SettingsStore).write(copyKey, copy);
}

function readCopy(cityId: number): City | undefined {
  const stored = serviceRegistry.get(SettingsStore).readText(copyKey);
  const record = stored === undefined ? undefined : JsonRecord.parse(stored);
  return record?.integer("id") === cityId ? parseCity(record.value as CityRow) : undefined;
}
