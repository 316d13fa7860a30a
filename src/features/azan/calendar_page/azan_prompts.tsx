import { pushScreenRoute } from "../../../core/navigation/navigation";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { text } from "../../../l10n/texts";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { offerHorizonByPosition } from "../../places";
import { askForAzanPermissions } from "../permissions/azan_permission_dialogs";
import {
  isAzanEnabled,
  readAzanSettings,
  saveAzanSettings,
  setAzanEnabled,
  withAzanTimes,
} from "../settings/azan_settings";

const azanOffered = "show_enable_azan";

/** Offers to switch the azan on: by itself only once, and whenever the user asks for it. */
export function offerAzanActivation(isAskedFor = false): void {
  const settings = serviceRegistry.get(SettingsStore);
  if (isAzanEnabled() || (settings.readFlag(azanOffered) && !isAskedFor)) {
    void offerHorizonByPosition();
    return;
  }
  void settings.write(azanOffered, true);
  const dialog = showAppDialog(() => (
    <ConfirmDialog
      picture="mosque"
      title={text("active_nidora")}
      cancelLabel={text("not_now")}
      onCancel={offerHorizonByPosition}
      onConfirm={async () => {
        dialog.close();
        await activateAzan();
      }}
    >
      {`${text("nidora_notice")}\n\n${text("rings_while_open")}`}
    </ConfirmDialog>
  ));
}

/** Switches the azan on and leads through what it needs. */
async function activateAzan(): Promise<void> {
  await saveAzanSettings(withAzanTimes(readAzanSettings()));
  await setAzanEnabled(true);
  await askForAzanPermissions();
  await pushScreenRoute("AzanSettingsScreen");
  await offerHorizonByPosition();
}
