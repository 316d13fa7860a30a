import { expect, it, vi } from "vitest";
import { startTestSession } from "../../../service/start_test_session";
import { PositionHolder } from "./compass/position_holder";

const tehran = { latitude: 35.6892, longitude: 51.389 };
const karbala = { latitude: 32.616, longitude: 44.024 };

it("shows where the phone was last, until it is known where it has travelled", async () => {
  const { settings } = await startTestSession();
  const phone = { place: tehran as object | undefined };
  const getCurrentPosition = (found: (position: object) => void, fail: (error: object) => void) =>
    setTimeout(() => (phone.place ? found({ coords: phone.place }) : fail({ code: 2 })));
  vi.stubGlobal("navigator", { geolocation: { getCurrentPosition } });
  const open = () => {
    const holder = new PositionHolder();
    void holder.open();
    return holder;
  };

  const first = open();
  expect(first.state.status).toBe("loading");
  await expect.poll(() => first.state).toEqual({ status: "success", data: tehran });
  expect(settings.get("ghibla_latlong")).toBe("35.6892,51.389");

  phone.place = karbala;
  const second = open();
  expect(second.state).toEqual({ status: "success", data: tehran });
  await expect.poll(() => second.state).toEqual({ status: "success", data: karbala });

  phone.place = undefined;
  const third = open();
  expect(third.state).toEqual({ status: "success", data: karbala });
  await third.find();
  expect(third.state).toMatchObject({ message: "موقعیت مکانی شما یافت نشد." });
});
