import { expect, it, vi } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startTestSession } from "../../../../service/start_test_session";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { PlaceRepository } from "../data/place_repository";
import { getSelectedCalendarCity, listAddedCities } from "../data/selected_city";
import { locateCity } from "./locate_city";

type Coordinates = { latitude: number; longitude: number };

/** A phone at a place, or one whose browser refuses with an error of this number. */
async function startPhone(place: Coordinates | number, answer?: object) {
  const session = await startTestSession({}, () => answer && Response.json({ data: answer }));
  await openTestDatabases();
  const geolocation = {
    getCurrentPosition: (found: (position: object) => void, fail: (error: object) => void) =>
      typeof place === "number" ? fail({ code: place }) : found({ coords: place }),
  };
  vi.stubGlobal("navigator", { onLine: true, geolocation });
  return session;
}

const selectedName = async () => (await getSelectedCalendarCity())?.city.name;

it("selects the city where the phone is, and tells the service no more than that", async () => {
  const { requests } = await startPhone({ latitude: 32.61573, longitude: 44.03291 });
  expect(await locateCity()).toMatchObject({ name: "کربلا", provinceName: "کربلا", countryName: "عراق" });
  expect(new URL(requests[0]!.url).search).toBe("?latitude=32.62&longitude=44.03");
  await locateCity();
  expect(await selectedName()).toBe("کربلا");
  expect(await listAddedCities()).toHaveLength(2);
});

it("takes in a city that the phone doesn't know, and leaves its known province as it is", async () => {
  const country = { id: 1, name: "Iran" };
  const province = { id: 21, name: "Fars", country_id: 1, country };
  const place = { latitude: 29.2, longitude: 53.2 };
  await startPhone(place, { id: 9001, name: "سروستان", ...place, timezone: 3.5, province });
  await locateCity();
  expect(await selectedName()).toBe("سروستان");
  const places = new PlaceRepository();
  expect((await places.readProvinces(1)).find(({ id }) => id === 21)?.name).toBe("فارس");
  expect(await places.findCity(9001)).toEqual({ countryId: 1, provinceId: 21 });
});

it.each([
  ["the user refuses", 1, undefined, text("location_access")],
  ["the phone finds no place", 3, undefined, "موقعیت مکانی شما یافت نشد."],
  ["the answer names no city", { latitude: 0, longitude: 0 }, { id: 5 }, text("unknown_error")],
])("ends in a sentence when %s, and keeps the city", async (_case, place, answer, message) => {
  await startPhone(place, answer);
  const holder = new RequestHolder(locateCity);
  await holder.load();
  expect(holder.state).toMatchObject({ status: "error", message });
  expect(await selectedName()).toBe("تهران");
});

it("selects nothing once the user has left", async () => {
  await startPhone({ latitude: 32.61573, longitude: 44.03291 });
  const holder = new RequestHolder(locateCity);
  const located = holder.load();
  holder.close();
  await located;
  expect(await selectedName()).toBe("تهران");
});
