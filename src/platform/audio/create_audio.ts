let prepared: HTMLAudioElement | undefined;

/**
 * An element that may sound at any time once the user has tapped anywhere. Safari lets one sound without a tap, or a
 * moment after it, only if it was asked to load during an earlier one.
 */
export function createAudio(): HTMLAudioElement {
  const audio = prepared ?? askAtNextTap(new Audio());
  prepared = askAtNextTap(new Audio());
  return audio;
}

/** Has the taps from now on count for the first element too, for what sounds by itself. */
export function prepareAudio(): void {
  prepared ??= askAtNextTap(new Audio());
}

function askAtNextTap(audio: HTMLAudioElement): HTMLAudioElement {
  const ask = () => {
    const isInUse = !audio.paused || audio.currentTime > 0;
    if (!isInUse) audio.load();
  };
  addEventListener("click", ask, { capture: true, once: true });
  return audio;
}
