import { ExplainedError } from "../../core/api/api_error";
import { handleGlobalException } from "../../core/logging/handle_global_exception";
import { serviceRegistry } from "../../core/registry/service_registry";
import { SettingsStore } from "../../core/settings/settings_store";
import { text } from "../../l10n/texts";
import { type Position, readPosition } from "../../platform/position/position";

/** The phone's last known position, in degrees: "35.6892,51.389". */
const positionKey = "ghibla_latlong";

/** Where the phone was when that was last asked for; where it is if that is unknown or is to be found anew. */
export async function findPosition({ anew = false } = {}): Promise<Position> {
  const settings = serviceRegistry.get(SettingsStore);
  const stored = anew ? undefined : parsePosition(settings.readText(positionKey));
  if (stored) return stored;
  const position = await readPosition().catch((error) => {
    handleGlobalException(error);
    throw new ExplainedError(text("your_location_not_found"));
  });
  await settings.write(positionKey, `${position.latitude},${position.longitude}`);
  return position;
}

function parsePosition(text = ""): Position | undefined {
  const [latitude = Number.NaN, longitude = Number.NaN] = text.split(",").map(Number.parseFloat);
  return Number.isNaN(latitude + longitude) ? undefined : { latitude, longitude };
}
