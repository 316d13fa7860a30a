import { hasAccessToken } from "../../core/session/session_tokens";
import { showSignInDialog } from "./show_sign_in_dialog";

/** Runs what needs an account and gives its result. Whoever is not signed in is asked to, and nothing runs. */
export async function runIfLoggedIn<Result>(
  action: () => Result | Promise<Result>,
): Promise<Result | undefined> {
  if (hasAccessToken()) return action();
  showSignInDialog();
  return undefined;
}
