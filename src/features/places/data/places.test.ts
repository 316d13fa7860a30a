import { beforeEach, expect, it } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startTestSession } from "../../../../service/start_test_session";
import { assetDatabases } from "../../../core/database/asset_databases";
import { openApplicationDatabase, openPrebuiltDatabase } from "../../../core/database/open_databases";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { DataSyncManager } from "../../../core/sync/data_sync_manager";
import { deviceRecord } from "../../../core/sync/device_record";
import { findCities } from "./find_cities";
import { loadCountries } from "./load_countries";
import { PlaceRepository } from "./place_repository";
import {
  addCalendarCity,
  deleteCalendarCities,
  getSelectedCalendarCity,
  hasChosenCity,
  listAddedCities,
  selectCalendarCityByCityId,
} from "./selected_city";
import { citiesSync, citySyncStatus } from "./sync_cities";

let answer: Response | undefined;
const places = new PlaceRepository();
const run = { since: 0, startedAt: 1 };

beforeEach(async () => {
  answer = undefined;
  await startTestSession({}, () => answer);
  await openTestDatabases();
});

const selectedName = async () => (await getSelectedCalendarCity())?.city.name;

it("leads from a country to a city, and from a city back", async () => {
  const [iran] = await places.readCountries();
  const provinces = await places.readProvinces(iran!.id);
  const fars = provinces.find(({ name }) => name === "فارس")!;
  const cities = await places.readCities(fars.id);
  expect(iran!.name).toBe("ایران");
  expect(cities.map(({ name }) => name).join(" ")).toBe("آباده جهرم داراب شیراز فسا کازرون لار مرودشت");
  expect(await places.findCity(cities[3]!.id)).toEqual({ countryId: iran!.id, provinceId: fars.id });
});

it.each([
  ["بندرانزلی", "بندر انزلی"],
  ["شهر کرد", "شهرکرد"],
  ["شهر تهران", "تهران"],
])("finds %s", async (wanted, names) => {
  const found = findCities(await places.readCitiesToSearch(), wanted);
  expect(found.map(({ name }) => name).join(" ")).toBe(names);
});

it("begins in Tehran, and keeps one city selected whatever is chosen or deleted", async () => {
  expect([await selectedName(), await hasChosenCity()]).toEqual(["تهران", false]);
  await Promise.all([addCalendarCity(300), addCalendarCity(300)]);
  await selectCalendarCityByCityId(300);
  expect([await selectedName(), await hasChosenCity()]).toEqual(["شیراز", true]);
  await selectCalendarCityByCityId(301);
  expect(await selectedName()).toBe("شیراز");

  const cities = await listAddedCities();
  expect(cities.map(({ cityId, isSelected }) => [cityId, isSelected])).toEqual([
    [300, true],
    [280, false],
  ]);
  await deleteCalendarCities(cities.map(({ id }) => id));
  expect((await listAddedCities()).map(({ cityId }) => cityId)).toEqual([300]);
  await (await openApplicationDatabase()).execute("DELETE FROM calendar_cities");
  expect(await selectedName()).toBe("تهران");
});

it("keeps the times of a selected city that a new list of places has lost, and its places when an answer fails", async () => {
  expect(await citiesSync.needsSync(false, 0)).toBe(false);
  await citiesSync.sync(run);

  answer = new Response(null, { status: 500 });
  await expect(citiesSync.sync(run)).rejects.toThrow();
  answer = Response.json({ data: null });
  await expect(citiesSync.sync(run)).rejects.toThrow();
  expect(citySyncStatus.value).toBe("Completed");
  expect((await places.readCountries())[0]).toMatchObject({ name: "ایران" });

  const iraq = { id: 2, name: "عراق", province: null };
  answer = Response.json({ data: [iraq, { ...iraq, name: "دوباره" }, { id: 3, name: null }] });
  await citiesSync.sync(run);
  expect((await places.readCountries()).map(({ name }) => name)).toEqual(["عراق"]);
  expect(await getSelectedCalendarCity()).toMatchObject({ city: { name: "تهران", latitude: 35.6892 } });
});

it("fetches the places where the phone has none, and fails only when they can't be had", async () => {
  serviceRegistry.registerInstanceIfAbsent(
    DataSyncManager,
    new DataSyncManager(serviceRegistry.get(SettingsStore), deviceRecord),
  );
  const database = await openPrebuiltDatabase(assetDatabases.calendar);
  await database.execute("DELETE FROM countries");
  answer = new Response(null, { status: 500 });
  await expect(loadCountries()).rejects.toThrow();
  answer = undefined;
  expect((await loadCountries())[0]).toMatchObject({ name: "ایران" });
});
