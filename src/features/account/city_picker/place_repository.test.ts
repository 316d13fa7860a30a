import { expect, it } from "vitest";
import { buildDatabase } from "../../../../data/build_database";
import { DatabaseProvider } from "../../../core/database/database_provider";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { openMemoryEngine } from "../../../platform/database/open_memory_engine";
import { MemoryFiles } from "../../../platform/files/memory_files";
import { MemorySettingsStorage } from "../../../platform/settings_storage/memory_settings_storage";
import { PlaceRepository } from "./place_repository";

it("leads from a country to a city, and from a city back", async () => {
  const settings = await SettingsStore.open(new MemorySettingsStorage());
  const loadAsset = () => buildDatabase("calendar");
  const engine = await openMemoryEngine();
  serviceRegistry.clear();
  serviceRegistry.registerInstanceIfAbsent(
    DatabaseProvider,
    new DatabaseProvider(engine, settings, new MemoryFiles(), loadAsset),
  );

  const places = new PlaceRepository();
  const [iran] = await places.readCountries();
  const provinces = await places.readProvinces(iran!.id);
  const fars = provinces.find(({ name }) => name === "فارس")!;
  const [shiraz] = await places.readCities(fars.id);
  expect([iran!.name, shiraz!.name]).toEqual(["ایران", "شیراز"]);
  expect(await places.findCity(shiraz!.id)).toEqual({ countryId: iran!.id, provinceId: fars.id });
});
