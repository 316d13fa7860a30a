import { isPassingFailure } from "../../core/api/api_error";
import { awaitAccessTokenValidity } from "../../core/session/await_access_token_validity";
import { showSignInDialog } from "./show_sign_in_dialog";
import { showToastMessage } from "./toast";
import { waitVisibly } from "./wait_visibly";

/**
 * Runs what needs an account and gives its result. Whoever is not signed in is asked to, and nothing runs. While a
 * session is being renewed it says so; going back then means that nothing shall run any more.
 */
export async function runIfLoggedIn<Result>(
  action: () => Result | Promise<Result>,
): Promise<Result | undefined> {
  let failure: unknown;
  const session = await waitVisibly(
    awaitAccessTokenValidity((error) => {
      failure = error;
    }),
  );
  if (!session) return undefined;
  if (session.answer) return action();
  // The service has not refused to go on with the session: it could not be asked.
  if (isPassingFailure(failure)) showToastMessage(failure.message, 3000);
  else showSignInDialog();
  return undefined;
}
