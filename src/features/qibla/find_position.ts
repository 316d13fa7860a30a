import { ExplainedError } from "../../core/api/api_error";
import { serviceRegistry } from "../../core/registry/service_registry";
import { SettingsStore } from "../../core/settings/settings_store";
import { text } from "../../l10n/texts";
import { type Position, readPosition } from "../../platform/position/position";

/** The phone's last known position, in degrees: "35.6892,51.389". */
const positionKey = "ghibla_latlong";

/** Where the phone was when that was last asked for. It may have travelled since. */
export function lastPosition(): Position | undefined {
  const stored = serviceRegistry.get(SettingsStore).readText(positionKey) ?? "";
  const [latitude = Number.NaN, longitude = Number.NaN] = stored.split(",").map(Number.parseFloat);
  return Number.isNaN(latitude + longitude) ? undefined : { latitude, longitude };
}

export async function findPosition(): Promise<Position> {
  const position = await readPosition().catch(() => {
    throw new ExplainedError(text("your_location_not_found"));
  });
  const { latitude, longitude } = position;
  await serviceRegistry.get(SettingsStore).write(positionKey, `${latitude},${longitude}`);
  return position;
}
