import type { StyleSpecification } from "maplibre-gl";
import { buildSettings } from "../../../core/build_settings";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { ThemeController, type ThemeKind } from "../../../ui/theme/theme_controller";
import { drawOwnMap } from "./draw_own_map";

export interface MapStyle {
  readonly style: StyleSpecification;
  /** How near the map opens, and how near it can come. */
  readonly zoom: number;
  readonly largestZoom?: number;
}

/** Milliseconds that the map service gets. */
const patience = 10_000;

/** The streets of the map service. Without a key or a network, the app's own borders and cities. */
export async function loadMapStyle(): Promise<MapStyle> {
  const look = serviceRegistry.get(ThemeController).kind.value;
  const streets = await loadStreets(look).catch(() => undefined);
  if (streets) return { style: streets, zoom: 13 };
  return { style: await drawOwnMap(look), zoom: 5, largestZoom: 9 };
}

async function loadStreets(look: ThemeKind): Promise<StyleSpecification | undefined> {
  const { mapHost, mapKey } = buildSettings;
  if (!mapHost || !mapKey) return undefined;
  const url = `https://${mapHost}/maps/basic-v2-${look}/style.json?key=${encodeURIComponent(mapKey)}`;
  const answer = await fetch(url, { signal: AbortSignal.timeout(patience) });
  return answer.ok ? await answer.json() : undefined;
}
