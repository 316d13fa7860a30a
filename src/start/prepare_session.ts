import { checkAccessTokenExpiry } from "../core/session/access_token_expiry";
import { awaitAccessTokenValidity } from "../core/session/await_access_token_validity";
import { signedInNotifier } from "../core/session/signed_in_notifier";

/** The longest that a slow service may hold up the main page. */
const longestWait = 3000;

/**
 * Finds out whether the user is signed in. A session that has to be renewed first gets a moment for that; after it
 * the main page opens signed out, and changes when the answer is there.
 */
export async function prepareSession(): Promise<void> {
  signedInNotifier.value = checkAccessTokenExpiry();
  if (signedInNotifier.value) return;
  await Promise.race([refreshSession(), new Promise((resolve) => setTimeout(resolve, longestWait))]);
}

export async function refreshSession(): Promise<void> {
  signedInNotifier.value = await awaitAccessTokenValidity();
}
