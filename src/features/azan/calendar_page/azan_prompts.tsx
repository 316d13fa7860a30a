import { appNavigator, pushScreenRoute } from "../../../core/navigation/navigation";
import { serviceRegistry } from "../../../core/registry/service_registry";
import type { SettingsKey } from "../../../core/settings/settings_keys";
import { SettingsStore } from "../../../core/settings/settings_store";
import { text } from "../../../l10n/texts";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { ensurePositionPermission, selectCityByPosition } from "../../places";
import { askForAzanPermissions } from "../permissions/azan_permission_dialogs";
import {
  isAzanEnabled,
  readAzanSettings,
  saveAzanSettings,
  setAzanEnabled,
  withAzanTimes,
} from "../settings/azan_settings";

const azanOffered = "show_enable_azan";
const horizonOffered = "is_calendar_location_warning";

const wasOffered = (key: SettingsKey): boolean => serviceRegistry.get(SettingsStore).readFlag(key) ?? false;

/** Keeps in mind that something is offered. Gives whether it is for the first time. */
function noteOffer(key: SettingsKey): boolean {
  if (wasOffered(key)) return false;
  void serviceRegistry.get(SettingsStore).write(key, true);
  return true;
}

/** Offers to switch the azan on: by itself only once, and whenever the user asks for it. */
export function offerAzanActivation(isAskedFor = false): void {
  if (isAzanEnabled()) {
    // The user may have gone on from the azan's settings to another page than the calendar.
    if (!isAskedFor && wasOffered(azanOffered)) offerHorizonByPosition();
    return;
  }
  const isFirst = noteOffer(azanOffered);
  if (!isFirst && !isAskedFor) return;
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
  offerHorizonByPosition();
}

/** Offers, only once and over the calendar, to reckon the times for the city where the phone is. */
function offerHorizonByPosition(): void {
  if (appNavigator().topScreen?.name !== "CalendarMainScreen" || !noteOffer(horizonOffered)) return;
  const dialog = showAppDialog(() => (
    <ConfirmDialog
      icon="location_pin"
      title={text("horizon")}
      cancelLabel={text("no")}
      onConfirm={async () => {
        dialog.close();
        if (await ensurePositionPermission()) await selectCityByPosition();
      }}
    >
      {text("notice_horizon")}
    </ConfirmDialog>
  ));
}
