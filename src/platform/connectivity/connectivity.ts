/** Whether the device has no connection at all. */
export const isInternetDisconnected = (): boolean => globalThis.navigator?.onLine === false;

/** Calls the listener whenever a connection comes back. */
export function onInternetConnected(listener: () => void): () => void {
  window.addEventListener("online", listener);
  return () => window.removeEventListener("online", listener);
}
