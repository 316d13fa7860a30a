import { expect, it, vi } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startTestSession } from "../../../../service/start_test_session";
import { buildSettings } from "../../../core/build_settings";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { ThemeController } from "../../../ui/theme/theme_controller";
import { loadMapStyle } from "./load_map_style";

it("shows the streets of the map service, and the app's own map whenever they can't be had", async () => {
  await startTestSession();
  await openTestDatabases();
  serviceRegistry.registerInstanceIfAbsent(ThemeController, new ThemeController());
  const fetchStreets = vi.fn<typeof fetch>();
  vi.stubGlobal("fetch", fetchStreets);
  const names = async () => (await loadMapStyle()).style.layers.map(({ id }) => id);
  const own = ["sea", "land", "borders", "cities", "names"];
  expect(await names()).toEqual(own);
  expect(fetchStreets).not.toHaveBeenCalled();

  Object.assign(buildSettings, { mapHost: "maps.example", mapKey: "a&b" });
  fetchStreets.mockResolvedValueOnce(Response.json({ layers: [{ id: "streets" }] }));
  expect(await names()).toEqual(["streets"]);
  expect(fetchStreets.mock.calls[0]![0]).toBe(
    "https://maps.example/maps/basic-v2-light/style.json?key=a%26b",
  );
  fetchStreets.mockResolvedValueOnce(new Response("", { status: 403 }));
  expect(await names()).toEqual(own);
  fetchStreets.mockRejectedValueOnce(new TypeError("No network"));
  expect(await names()).toEqual(own);
});
