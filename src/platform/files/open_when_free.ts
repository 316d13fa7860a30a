const triesToOpen = 20;

/** Opens files that belong to one worker at a time. Those of a window that has just closed may stay taken a moment. */
export async function openWhenFree<T>(open: () => Promise<T>): Promise<T> {
  for (let tries = 1; ; tries += 1) {
    try {
      return await open();
    } catch (error) {
      if ((error as Error).name !== "NoModificationAllowedError" || tries === triesToOpen) throw error;
      await new Promise((resolve) => setTimeout(resolve, 50));
    }
  }
}
