import { expect, it } from "vitest";
import { startSignedInTestSession } from "../../../../service/start_test_session";
import { PinsHolder } from "../apps/pins_holder";
import { HomeRepository } from "../home_repository";
import { loadAppsToPin } from "./load_apps_to_pin";

it("begins with the pins for everyone as the user's own", async () => {
  const { requests } = await startSignedInTestSession();
  const pins = new PinsHolder(new HomeRepository());
  await loadAppsToPin(pins);
  const save = requests.find(({ url }) => url.includes("addPins"));
  const data = pins.state.pins.map(({ id }, place) => ({ app_id: id, weight: place + 1 }));
  expect(await save?.json()).toEqual({ data });
});

it("saves nothing over pins that it could not read", async () => {
  const { requests } = await startSignedInTestSession({}, ({ url }) =>
    url.includes("getPins") ? new Response(null, { status: 500 }) : undefined,
  );
  await expect(loadAppsToPin(new PinsHolder(new HomeRepository()))).rejects.toThrow();
  expect(requests.filter(({ method }) => method !== "GET")).toEqual([]);
});
