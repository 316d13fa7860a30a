import { serviceRegistry } from "../core/registry/service_registry";
import { checkAccessTokenExpiry } from "../core/session/access_token_expiry";
import { awaitAccessTokenValidity } from "../core/session/await_access_token_validity";
import { dataOwnerKey, findDataOwner } from "../core/session/data_owner";
import { loadSavedUser, savedUserNotifier, userSettingsKey } from "../core/session/saved_user";
import { signedInNotifier } from "../core/session/signed_in_notifier";
import { SettingsStore } from "../core/settings/settings_store";
import { onInternetConnected } from "../platform/connectivity/connectivity";
import { restartApp } from "../platform/restart/restart_app";

/**
 * Keeps the screens in step with the session: one that ran out while the app was closed is renewed, now or when
 * there is a connection, and whoever signs in or out in another window does so here.
 */
export async function followSession(): Promise<void> {
  followDataOwner();
  const renew = async () => {
    if (!signedInNotifier.value) signedInNotifier.value = await awaitAccessTokenValidity();
  };
  onInternetConnected(renew);
  serviceRegistry.get(SettingsStore).onChangedElsewhere(userSettingsKey, () => {
    signedInNotifier.value = checkAccessTokenExpiry();
    savedUserNotifier.value = loadSavedUser();
  });
  await renew();
}

/** Begins anew when another user signs in elsewhere, as the window does where he signs in. */
function followDataOwner(): void {
  let owner = findDataOwner();
  serviceRegistry.get(SettingsStore).onChangedElsewhere(dataOwnerKey, () => {
    const before = owner;
    owner = findDataOwner();
    if (before !== undefined && before !== owner) void restartApp();
  });
}
