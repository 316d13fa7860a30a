import type { LoadState } from "../../core/state/load_state";
import { text } from "../../l10n/texts";
import { showLoadingDialog } from "../feedback/loading_dialog";
import { showRequestFailure } from "../feedback/show_request_failure";

/**
 * Covers the screen while settings are being sent, and says so when that fails, also to a user who has left by then.
 * True when they were saved.
 */
export async function showSaving(save: () => Promise<LoadState<void>>): Promise<boolean> {
  const waiting = showLoadingDialog({ message: `${text("sending_request")}...` });
  const outcome = await save();
  waiting.close();
  if (outcome.status === "error") showRequestFailure(outcome);
  return outcome.status === "success";
}
