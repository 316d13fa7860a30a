export type Permission =
  | "notification"
  | "ignoreBatteryOptimizations"
  | "systemAlertWindow"
  | "scheduleExactAlarm"
  | "showOnLockScreen"
  | "openWindowFromBackground";

/**
 * What the device lets the app do while it is not in view. A browser knows notifications alone; the other
 * permissions are those of a phone: they count as granted until `refuse` says otherwise.
 */
export class DevicePermissions {
  readonly #refused = new Set<Permission>();
  /** Some makers stop apps in the background unless the user lets them start by themselves. */
  readonly hasAutoStartSetting: boolean;

  constructor({ hasAutoStartSetting = false } = {}) {
    this.hasAutoStartSetting = hasAutoStartSetting;
  }

  /** Never asks the user. */
  async isGranted(permission: Permission): Promise<boolean> {
    if (permission === "notification") return globalThis.Notification?.permission === "granted";
    return !this.#refused.has(permission);
  }

  /** Asks the user, who may already have decided for good, and gives what holds then. */
  async request(permission: Permission): Promise<boolean> {
    if (permission === "notification") await globalThis.Notification?.requestPermission();
    else this.#refused.delete(permission);
    return this.isGranted(permission);
  }

  refuse(permission: Permission): void {
    this.#refused.add(permission);
  }

  /** Opens the maker's setting for apps that start by themselves. */
  async openAutoStartSetting(): Promise<void> {}

  /** Calls the listener whenever the user comes back to the app, perhaps from the device's settings. */
  onReturn(listener: () => void): () => void {
    const check = () => {
      if (document.visibilityState === "visible") listener();
    };
    document.addEventListener("visibilitychange", check);
    return () => document.removeEventListener("visibilitychange", check);
  }
}

export const devicePermissions = new DevicePermissions();
