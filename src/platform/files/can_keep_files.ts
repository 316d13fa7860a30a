/** Whether the browser keeps files for the app. In a private window the functions may be there and refuse. */
export async function canKeepFiles(): Promise<boolean> {
  try {
    await navigator.storage.getDirectory();
    return true;
  } catch {
    return false;
  }
}
