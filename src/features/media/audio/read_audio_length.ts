import { onSilentServer } from "../on_silent_server";
import type { AudioElement } from "./audio_element";

/** Loads no more of a sound than it takes to know its length in milliseconds. */
export async function readAudioLength(audio: AudioElement, address: string): Promise<number | undefined> {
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
  return Number.isFinite(duration) ? duration * 1000 : undefined;
}
