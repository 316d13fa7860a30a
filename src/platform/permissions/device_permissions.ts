import { isIphone } from "../iphone/is_iphone";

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
  readonly #listeners = new Set<() => void>();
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

  /** Whether the user can grant it here: some browsers show no notifications. */
  canBeGranted(permission: Permission): boolean {
    return permission !== "notification" || "Notification" in globalThis;
  }

  /** iPhones let only an app on their home screen show notifications. Elsewhere another browser does. */
  get needsHomeScreen(): boolean {
    return isIphone();
  }

  /** Whether the user has refused it for good: the browser no longer asks him. */
  isBlocked(permission: Permission): boolean {
    return permission === "notification" && globalThis.Notification?.permission === "denied";
  }

  /** Asks the user, who may already have decided for good, and gives what holds then. */
  async request(permission: Permission): Promise<boolean> {
    if (permission === "notification") await requestNotifications();
    else this.#refused.delete(permission);
    for (const listener of this.#listeners) listener();
    return this.isGranted(permission);
  }

  refuse(permission: Permission): void {
    this.#refused.add(permission);
  }

  /** Opens the maker's setting for apps that start by themselves. */
  async openAutoStartSetting(): Promise<void> {}

  /**
   * Calls the listener when something may have changed: the user has answered a request, or comes back to the app,
   * perhaps from the device's settings.
   */
  onChange(listener: () => void): () => void {
    const check = () => {
      if (document.visibilityState === "visible") listener();
    };
    document.addEventListener("visibilitychange", check);
    this.#listeners.add(listener);
    return () => {
      document.removeEventListener("visibilitychange", check);
      this.#listeners.delete(listener);
    };
  }
}

async function requestNotifications(): Promise<void> {
  const answer = await globalThis.Notification?.requestPermission();
  // With this, browsers also agree to keep the app's data when space runs short.
  if (answer === "granted") void navigator.storage?.persist?.();
}

export const devicePermissions = new DevicePermissions();
