import { StateHolder } from "../../core/state/state_holder";
import { areAppPermissionsGranted, areAzanPermissionsGranted } from "../../ui/settings/granted_permissions";

interface AppSettingsState {
  readonly appPermissions: boolean;
  readonly azanPermissions: boolean;
}

/** Which of the two pages of permissions still wait for the user. */
export class AppSettingsHolder extends StateHolder<AppSettingsState> {
  constructor() {
    // Not missing until that is known, or its badge would flash up at each opening.
    super({ appPermissions: true, azanPermissions: true });
  }

  async refresh(): Promise<void> {
    const [appPermissions, azanPermissions] = await Promise.all([
      areAppPermissionsGranted(),
      areAzanPermissionsGranted(),
    ]);
    this.emit({ appPermissions, azanPermissions });
  }
}
