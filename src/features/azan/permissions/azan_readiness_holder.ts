import { StateHolder } from "../../../core/state/state_holder";
import { devicePermissions } from "../../../platform/permissions/device_permissions";
import { areAzanPermissionsGranted } from "../../../ui/settings/granted_permissions";

/** Whether the phone lets the azan ring. It counts as allowed until that is known. */
export class AzanReadinessHolder extends StateHolder<boolean> {
  constructor() {
    super(true);
    this.atClose(devicePermissions.onChange(() => this.refresh()));
    void this.refresh();
  }

  async refresh(): Promise<void> {
    this.emit(await areAzanPermissionsGranted());
  }
}
