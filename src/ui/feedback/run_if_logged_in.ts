import { isPassingFailure } from "../../core/api/api_error";
import type { Route } from "../../core/navigation/navigator";
import { awaitAccessTokenValidity } from "../../core/session/await_access_token_validity";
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
  let failure: unknown;
  const isSignedIn = await awaitAccessTokenValidity((error) => {
    failure = error;
  });
  clearTimeout(timer);
  if (dialog && !dialog.isOpen) return undefined;
  dialog?.close();
  if (isSignedIn) return action();
  // The service has not refused to go on with the session: it could not be asked.
  if (isPassingFailure(failure)) showToastMessage(failure.message, 3000);
  else showSignInDialog();
  return undefined;
}
