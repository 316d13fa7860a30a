import { pushScreenRoute } from "../../core/navigation/navigation";
import { signedInNotifier } from "../../core/session/signed_in_notifier";

/**
 * Opens the sign-in screen on top, so that it ends where it began, and gives whether the user is signed in then.
 * The table of screens, which knows the screen's type, lies above.
 */
export async function openSignInScreen(): Promise<boolean> {
  await (pushScreenRoute as (name: string) => Promise<unknown>)("auth");
  return signedInNotifier.value;
}
