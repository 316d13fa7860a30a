import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { useBackGuard, useRoute } from "../../../ui/screen/route_context";
import { areAzanPermissionsGranted } from "../../../ui/settings/granted_permissions";
import { isAzanEnabled } from "../settings/azan_settings";

/** Says that the azan cannot ring as long as the phone does not let it, and leads to what is missing. */
export function promptAzanPermissionsIfNeeded(): void {
  if (!isAzanEnabled() || areAzanPermissionsGranted()) return;
  showAppDialog(() => <PermissionDialog />);
}

/** Holds a page until the phone lets the azan ring. The way back leads out of the page. */
export function requireAzanPermissions(leavePage: () => void): void {
  if (areAzanPermissionsGranted()) return;
  showAppDialog(() => <PermissionDialog leavePage={leavePage} />, { dismissible: false });
}

/** Leads whoever has switched the azan on through what the phone doesn't allow yet. */
export async function askForAzanPermissions(): Promise<void> {
  if (!areAzanPermissionsGranted()) await pushScreenRoute("AppAccessSettingsScreen");
}

function PermissionDialog({ leavePage }: { leavePage?: () => void }) {
  const dialog = useRoute();
  useBackGuard(leavePage !== undefined, () => {
    dialog.close();
    leavePage?.();
  });
  const openSettings = async () => {
    if (!leavePage) dialog.close();
    await pushScreenRoute("AppAccessSettingsScreen");
    if (areAzanPermissionsGranted()) dialog.close();
  };
  return (
    <ConfirmDialog
      icon="settings_2"
      iconSize={55}
      title={text("access_settings")}
      confirmLabel={text("settings")}
      cancelLabel={text("not_now")}
      singleButton={leavePage !== undefined}
      onConfirm={openSettings}
    >
      {text(leavePage ? "azan_report_notice" : "azan_warn")}
    </ConfirmDialog>
  );
}
