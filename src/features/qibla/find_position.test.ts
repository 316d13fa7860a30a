import { expect, it, vi } from "vitest";
import { startTestSession } from "../../../service/start_test_session";
import { findPosition } from "./find_position";

it("remembers where the phone was, until that is to be found anew", async () => {
  const { settings } = await startTestSession();
  const phone = { place: { latitude: 35.6892, longitude: 51.389 } as object | undefined };
  const getCurrentPosition = (found: (position: object) => void, fail: (error: object) => void) =>
    phone.place ? found({ coords: phone.place }) : fail({ code: 2 });
  vi.stubGlobal("navigator", { geolocation: { getCurrentPosition } });

  expect(await findPosition()).toEqual(phone.place);
  expect(settings.get("ghibla_latlong")).toBe("35.6892,51.389");
  phone.place = undefined;
  expect(await findPosition()).toEqual({ latitude: 35.6892, longitude: 51.389 });
  await expect(findPosition({ anew: true })).rejects.toThrow("موقعیت مکانی شما یافت نشد.");
  phone.place = { latitude: 34.64, longitude: 50.87 };
  await findPosition({ anew: true });
  expect(settings.get("ghibla_latlong")).toBe("34.64,50.87");
});
