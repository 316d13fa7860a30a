import type { Route } from "../../core/navigation/navigator";
import { awaitAccessTokenValidity } from "../../core/session/await_access_token_validity";
import { hasAccessToken } from "../../core/session/session_tokens";
import { text } from "../../l10n/first_texts";
import { isInternetDisconnected } from "../../platform/connectivity/connectivity";
import { showLoadingDialog } from "./loading_dialog";
import { showSignInDialog } from "./show_sign_in_dialog";
import { showToastMessage } from "./toast";

/** A shorter wait than this needs no sign of it. */
const unnoticed = 300;

/**
 * Runs what needs an account and gives its result. Whoever is not signed in is asked to, and nothing runs. While a
 * session is being renewed it says so; going back then means that nothing shall run any more.
 */
export async function runIfLoggedIn<Result>(
  action: () => Result | Promise<Result>,
): Promise<Result | undefined> {
  let dialog: Route<void> | undefined;
  const timer = setTimeout(() => {
    dialog = showLoadingDialog();
  }, unnoticed);
  const isSignedIn = await awaitAccessTokenValidity();
  clearTimeout(timer);
  if (dialog && !dialog.isOpen) return undefined;
  dialog?.close();
  if (isSignedIn) return action();
  // Without a network a session cannot be renewed, which may well go on with one.
  if (hasAccessToken() && isInternetDisconnected()) showToastMessage(text("no_internet_connection"), 3000);
  else showSignInDialog();
  return undefined;
}
