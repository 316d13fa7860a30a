/** Whether the browser can play a file, whatever its name says. */
export function canBePlayed(file: Blob): Promise<boolean> {
  const audio = new Audio(URL.createObjectURL(file));
  return new Promise<boolean>((resolve) => {
    audio.addEventListener("loadedmetadata", () => resolve(true));
    audio.addEventListener("error", () => resolve(false));
  }).finally(() => URL.revokeObjectURL(audio.src));
}
