import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { isInternetDisconnected } from "../../../platform/connectivity/connectivity";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { showToastMessage } from "../../../ui/feedback/toast";

/** Lets a user who is online and signed in ask a question. */
export async function openAskScreen(): Promise<void> {
  if (isInternetDisconnected()) showToastMessage(text("need_internet_for_create_doubt"));
  else await runIfLoggedIn(() => pushScreenRoute("AskDoubtScreen"));
}
