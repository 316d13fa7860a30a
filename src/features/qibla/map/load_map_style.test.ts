import { beforeEach, expect, it, vi } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startTestSession } from "../../../../service/start_test_session";
import { buildSettings } from "../../../core/build_settings";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { ThemeController } from "../../../ui/theme/theme_controller";
import { drawOwnMap } from "./draw_own_map";
import { loadMapStyle } from "./load_map_style";

beforeEach(async () => {
  await startTestSession();
  await openTestDatabases();
  serviceRegistry.registerInstanceIfAbsent(ThemeController, new ThemeController());
});

it("draws no coast and no border of its own map the long way round the world", async () => {
  const { sources } = await drawOwnMap("light");
  const { land, borders } = sources as unknown as Record<string, { data: { coordinates: number[][][] } }>;
  const lines = [...land!.data.coordinates.flat(), ...borders!.data.coordinates] as number[][][];
  const isLong = (line: number[][]) =>
    line.some(([x = 0, y = 0], place) => y > -90 && Math.abs(x - (line[place - 1]?.[0] ?? x)) > 180);
  expect(lines.length).toBeGreaterThan(1000);
  expect(lines.filter(isLong)).toEqual([]);
});

it("shows the streets of the map service, and the app's own map whenever they can't be had", async () => {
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
