import { appNavigator, pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { isInternetDisconnected } from "../../../platform/connectivity/connectivity";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { showToastMessage } from "../../../ui/feedback/toast";
import { untilOnTop } from "../../../ui/screen/until_on_top";

/** Lets a user who is online and signed in send an idea, which then stands in the list of his own. */
export async function openIdeaForm(): Promise<void> {
  if (isInternetDisconnected()) {
    showToastMessage(text("to_send_idea_you_must_be_connected_to_the_internet"));
    return;
  }
  await runIfLoggedIn(async () => {
    const opener = appNavigator().topScreen!;
    const isSent = await pushScreenRoute("SubmitIdeaScreen");
    if (isSent && (await untilOnTop(opener))) void pushScreenRoute("MyIdeasScreen");
  });
}
