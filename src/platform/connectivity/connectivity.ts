/** Whether the device has no connection at all. */
export const isInternetDisconnected = (): boolean => globalThis.navigator?.onLine === false;

/** Settles at once, or as soon as there is a connection. */
export async function waitForInternet(): Promise<void> {
  if (!isInternetDisconnected()) return;
  await new Promise((resolve) => window.addEventListener("online", resolve, { once: true }));
}

/** Calls the listener whenever a connection comes back. */
export function onInternetConnected(listener: () => void): () => void {
  globalThis.window?.addEventListener("online", listener);
  return () => globalThis.window?.removeEventListener("online", listener);
}
