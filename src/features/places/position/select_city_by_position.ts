import { createRequestFailureFromException } from "../../../core/api/api_error";
import { text } from "../../../l10n/texts";
import { showLoadingDialog } from "../../../ui/feedback/loading_dialog";
import { showRequestFailure } from "../../../ui/feedback/show_request_failure";
import { showToastMessage } from "../../../ui/feedback/toast";
import { locateCity } from "./locate_city";

/** Selects the city where the phone is, and says how that ended. */
export async function selectCityByPosition(): Promise<void> {
  const dialog = showLoadingDialog();
  const leaving = new AbortController();
  void dialog.closed.then(() => leaving.abort());
  const failure = await locateCity(leaving.signal).then(() => undefined, createRequestFailureFromException);
  if (leaving.signal.aborted) return;
  dialog.close();
  if (failure) showRequestFailure(failure);
  else showToastMessage(text("horizon_set"));
}
