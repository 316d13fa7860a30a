import { serviceRegistry } from "../core/registry/service_registry";
import { dataOwnerKey, findDataOwner } from "../core/session/data_owner";
import { loadSavedUser, savedUserNotifier, userSettingsKey } from "../core/session/saved_user";
import { hasAccessToken } from "../core/session/session_tokens";
import { sessionEndNotifier, signedInNotifier } from "../core/session/signed_in_notifier";
import { SettingsStore } from "../core/settings/settings_store";
import { text } from "../l10n/texts";
import { restartApp } from "../platform/restart/restart_app";
import { showToastMessage } from "../ui/feedback/toast";

/** Tells the user when the service has ended his session. Whoever signs in or out in another window does so here. */
export function followSession(): void {
  followDataOwner();
  sessionEndNotifier.subscribe(tellSessionEnd);
  tellSessionEnd();
  serviceRegistry.get(SettingsStore).onChangedElsewhere(userSettingsKey, () => {
    signedInNotifier.value = hasAccessToken();
    savedUserNotifier.value = loadSavedUser();
  });
}

function tellSessionEnd(): void {
  if (!sessionEndNotifier.value) return;
  sessionEndNotifier.value = false;
  showToastMessage(text("login_again"));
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
