import { expect, test, vi } from "vitest";
import { LocationHolder, type Place, type PlaceSource } from "./location_holder";

const named = (id: number): Place => ({ id, name: `place ${id}` });
const settled = () => vi.waitFor(() => undefined);

/** Country 1 has the provinces 11 and 12, province 11 the cities 111 and 112, and so on. */
function makePicker(changes: Partial<PlaceSource> = {}) {
  const chosen: Array<number | undefined> = [];
  const within = async (id: number) => [named(id * 10 + 1), named(id * 10 + 2)];
  const source: PlaceSource = {
    readCountries: async () => [named(1), named(2)],
    readProvinces: within,
    readCities: within,
    findCity: async (id) => ({ countryId: Math.floor(id / 100), provinceId: Math.floor(id / 10) }),
    ...changes,
  };
  const picker = new LocationHolder(source);
  picker.onChosen = (city) => chosen.push(city?.id);
  return { picker, chosen };
}

test("the id of a city fills all three fields and tells nobody", async () => {
  const { picker, chosen } = makePicker();
  await picker.showCity(212);
  const { country, province, city, cities } = picker.state;
  expect([country?.id, province?.id, city?.id]).toEqual([2, 21, 212]);
  expect(cities).toHaveLength(2);
  expect(chosen).toEqual([]);
});

test("another country voids the province, the city and the old province's cities", async () => {
  const { picker, chosen } = makePicker();
  await picker.showCity(111);
  await picker.chooseCountry(named(2));
  expect(picker.state).toMatchObject({ country: { id: 2 }, cities: [] });
  expect(picker.state.province ?? picker.state.city).toBeUndefined();
  expect(picker.state.provinces.map(({ id }) => id)).toEqual([21, 22]);
  expect(chosen).toEqual([undefined]);
});

test("of two choices the last one counts, whichever list comes last", async () => {
  const answers = new Map<number, (places: Place[]) => void>();
  const { picker } = makePicker({
    readProvinces: (id) => new Promise((resolve) => answers.set(id, resolve)),
  });
  void picker.chooseCountry(named(1));
  void picker.chooseCountry(named(2));
  answers.get(2)?.([named(21)]);
  await settled();
  answers.get(1)?.([named(11)]);
  await settled();
  expect(picker.state.provinces).toEqual([named(21)]);
});

test("a choice made while a city is being looked up is not overwritten", async () => {
  let answer = (_: { countryId: number; provinceId: number }) => {};
  const { picker } = makePicker({
    findCity: () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  });
  const shown = picker.showCity(111);
  await settled();
  await picker.chooseCountry(named(2));
  answer({ countryId: 1, provinceId: 11 });
  await shown;
  expect(picker.state.country?.id).toBe(2);
  expect(picker.state.city).toBeUndefined();
});

test("choosing what is chosen already changes nothing", async () => {
  const { picker, chosen } = makePicker();
  await picker.showCity(111);
  const before = picker.state;
  await picker.chooseProvince(named(11));
  picker.chooseCity(named(111));
  expect(picker.state).toBe(before);
  expect(chosen).toEqual([]);
});

test("a city that came late, with all places, is shown by the next try", async () => {
  let countries: readonly Place[] | undefined;
  const { picker } = makePicker({
    readCountries: async () => countries ?? Promise.reject(new Error("No network")),
    findCity: async () => countries && { countryId: 1, provinceId: 11 },
  });
  await picker.showCity(111);
  expect(picker.state.countries).toEqual([]);
  countries = [named(1)];
  await picker.showCity(111);
  expect(picker.state).toMatchObject({ country: { id: 1 }, province: { id: 11 }, city: { id: 111 } });
});
