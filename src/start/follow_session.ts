import { serviceRegistry } from "../core/registry/service_registry";
import { checkAccessTokenExpiry } from "../core/session/access_token_expiry";
import { dataOwnerKey, findDataOwner } from "../core/session/data_owner";
import { loadSavedUser, savedUserNotifier, userSettingsKey } from "../core/session/saved_user";
import { signedInNotifier } from "../core/session/signed_in_notifier";
import { SettingsStore } from "../core/settings/settings_store";
import { restartApp } from "../platform/restart/restart_app";

/** Whoever signs in or out in another window does so here. */
export function followSession(): void {
  followDataOwner();
  serviceRegistry.get(SettingsStore).onChangedElsewhere(userSettingsKey, () => {
    signedInNotifier.value = checkAccessTokenExpiry();
    savedUserNotifier.value = loadSavedUser();
  });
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
