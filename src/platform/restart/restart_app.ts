/** Begins the app anew, with nothing left in memory. It goes on only where there is no page, as in tests. */
export async function restartApp(): Promise<void> {
  if (!globalThis.location) return;
  location.reload();
  // A step back in the history would call the reload off.
  await new Promise(() => {});
}
