import type { StyleSpecification } from "maplibre-gl";
import { buildSettings } from "../../../core/build_settings";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { ThemeController } from "../../../ui/theme/theme_controller";
import { drawOwnMap } from "./draw_own_map";

export interface MapStyle {
  readonly style: StyleSpecification;
  /** How near the map opens, and how near it can come. */
  readonly zoom: number;
  readonly largestZoom?: number;
}

/** The streets of the map service. Without a key or a network, the app's own borders and cities. */
export async function loadMapStyle(): Promise<MapStyle> {
  const look = serviceRegistry.get(ThemeController).kind.value;
  const { mapHost, mapKey } = buildSettings;
  if (mapHost && mapKey) {
    const url = `https://${mapHost}/maps/basic-v2-${look}/style.json?key=${encodeURIComponent(mapKey)}`;
    const answer = await fetch(url).catch(() => undefined);
    if (answer?.ok) return { style: await answer.json(), zoom: 13 };
  }
  return { style: await drawOwnMap(look), zoom: 5, largestZoom: 9 };
}
