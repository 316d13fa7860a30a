/** Tells the service worker of a newer build to take over from the one in use. */
export const takeOverMessage = "take over";

/** Starts a newer build of the app that the browser has fetched already. False when there is none. */
export async function startNewerBuild(): Promise<boolean> {
  const registration = await navigator.serviceWorker?.getRegistration();
  if (!registration?.waiting) return false;
  navigator.serviceWorker.addEventListener("controllerchange", () => location.reload());
  registration.waiting.postMessage(takeOverMessage);
  return true;
}
