/** Tells the service worker of a newer build to take over from the one in use. */
export const takeOverMessage = "take over";

/**
 * Gives what starts a newer build of the app, as soon as the browser has all its files, or nothing where there is no
 * newer one. Fails when they can't be had.
 */
export async function fetchNewerBuild(): Promise<(() => Promise<void>) | undefined> {
  const registration = await navigator.serviceWorker?.getRegistration();
  if (!registration?.active) return undefined;
  if (!registration.waiting && !registration.installing) await registration.update();
  const newer = registration.waiting ?? registration.installing;
  if (!newer) return undefined;
  while (newer.state === "installing") {
    await new Promise((change) => newer.addEventListener("statechange", change, { once: true }));
  }
  if (newer.state === "redundant")
    throw new DOMException("The newer build could not be fetched", "NetworkError");
  return async () => {
    const replaced = new Promise((happen) =>
      navigator.serviceWorker.addEventListener("controllerchange", happen, { once: true }),
    );
    newer.postMessage(takeOverMessage);
    await replaced;
    location.reload();
  };
}
