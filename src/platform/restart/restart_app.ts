import { firstPictureStorage } from "../first_picture/first_picture";

/** Where the service worker keeps the pictures that were seen. */
export const pictureStorage = "pictures";

/**
 * Begins the app anew for another user, with nothing left in memory and none of the pictures that were seen before. It
 * goes on only where there is no page, as in tests.
 */
export async function restartApp(): Promise<void> {
  if (!globalThis.location) return;
  for (const storage of [pictureStorage, firstPictureStorage]) {
    await globalThis.caches?.delete(storage).catch(() => false);
  }
  location.reload();
  // A step back in the history would call the reload off.
  await new Promise(() => {});
}
