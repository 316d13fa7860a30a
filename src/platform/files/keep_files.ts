/** Asks the browser not to throw away the app's files when the device runs out of room. It may refuse. */
export async function keepFiles(): Promise<void> {
  await globalThis.navigator?.storage?.persist?.();
}
