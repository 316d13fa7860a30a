/** From 0 to 1. Some phones leave the volume to their keys, yet let a sound be muted. */
export function setVolume(element: Pick<HTMLMediaElement, "volume" | "muted">, volume: number): void {
  element.volume = volume;
  element.muted = volume === 0;
}
