import { text } from "../../../l10n/texts";
import { sendCovered } from "../../../ui/feedback/send_covered";
import { showToastMessage } from "../../../ui/feedback/toast";
import { locateCity } from "./locate_city";

/** Selects the city where the phone is, and says how that ended. Gives whether one was found. */
export async function selectCityByPosition(onFailure?: (error: unknown) => void): Promise<boolean> {
  const found = await sendCovered(locateCity, { allowBack: true, onFailure });
  if (found) showToastMessage(text("horizon_set"));
  return found !== undefined;
}
