import { onSilentServer } from "../on_silent_server";
import type { AudioElement } from "./audio_element";

/**
 * Loads no more of a sound than it takes to know its length in milliseconds: 0 for one that doesn't tell it, nothing
 * for one that can't be played, whatever its name says.
 */
export async function readAudioLength(
  address: string,
  audio: AudioElement = new Audio(),
): Promise<number | undefined> {
  await new Promise<unknown>((resolve) => {
    audio.addEventListener("loadedmetadata", resolve);
    audio.addEventListener("error", resolve);
    onSilentServer(audio, () => resolve(undefined));
    audio.preload = "metadata";
    audio.src = address;
  });
  const { duration } = audio;
  audio.removeAttribute("src");
  audio.load();
  if (Number.isNaN(duration)) return undefined;
  return Number.isFinite(duration) ? duration * 1000 : 0;
}
