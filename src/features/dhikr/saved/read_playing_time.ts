/** Milliseconds; nothing when the browser can't play the file, whatever its name says. */
export function readPlayingTime(file: Blob): Promise<number | undefined> {
  const audio = new Audio(URL.createObjectURL(file));
  return new Promise<number | undefined>((resolve) => {
    audio.addEventListener("loadedmetadata", () => resolve(audio.duration * 1000));
    audio.addEventListener("error", () => resolve(undefined));
  }).finally(() => URL.revokeObjectURL(audio.src));
}
