import { text } from "../../../l10n/texts";
import { sendCovered } from "../../../ui/feedback/send_covered";
import { showToastMessage } from "../../../ui/feedback/toast";
import { locateCity } from "./locate_city";

/** Selects the city where the phone is, and says how that ended. */
export async function selectCityByPosition(onFailure?: (error: unknown) => void): Promise<void> {
  const found = await sendCovered(locateCity, { allowBack: true, onFailure });
  if (found) showToastMessage(text("horizon_set"));
}
