/** Whether the app may notify its user. Browsers ask him for nothing else before they let reminders and azans come. */
class NotificationPermission {
  readonly #listeners = new Set<() => void>();

  get isGranted(): boolean {
    return globalThis.Notification?.permission === "granted";
  }

  /** Some browsers show no notifications. */
  get canBeGranted(): boolean {
    return "Notification" in globalThis;
  }

  /** The user could grant it here and hasn't. */
  get isMissing(): boolean {
    return this.canBeGranted && !this.isGranted;
  }

  /** The user has refused it for good: the browser no longer asks him. */
  get isBlocked(): boolean {
    return globalThis.Notification?.permission === "denied";
  }

  /** Asks the user, who may already have decided for good, and gives what holds then. */
  async request(): Promise<boolean> {
    const answer = await globalThis.Notification?.requestPermission();
    // With this, browsers also agree to keep the app's data when space runs short.
    if (answer === "granted") void navigator.storage?.persist?.();
    for (const listener of this.#listeners) listener();
    return this.isGranted;
  }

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

export const notificationPermission = new NotificationPermission();
