/**
 * Lets the holder of a key send messages to this browser, and gives the address for them as the browser writes it.
 * Nothing where the user has not allowed notifications or the app has no service worker yet.
 */
export async function subscribeToPush(publicKey: string): Promise<string | undefined> {
  if (globalThis.Notification?.permission !== "granted") return undefined;
  const registration = await navigator.serviceWorker?.getRegistration();
  if (!registration?.active) return undefined;
  const options = { userVisibleOnly: true, applicationServerKey: publicKey };
  return JSON.stringify(await registration.pushManager.subscribe(options));
}

/** Ends that at once, whoever hears of it, and gives the address that is good no more. */
export async function unsubscribeFromPush(): Promise<string | undefined> {
  const registration = await navigator.serviceWorker?.getRegistration();
  const subscription = await registration?.pushManager?.getSubscription();
  await subscription?.unsubscribe();
  return subscription ? JSON.stringify(subscription) : undefined;
}

/** Calls the listener when the user allows notifications, or forbids them. Views in other apps never ask him. */
export async function onPushPermissionChanged(listener: () => void): Promise<void> {
  const permission = await navigator.permissions?.query({ name: "notifications" });
  permission?.addEventListener("change", listener);
}
