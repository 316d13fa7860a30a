import type { AudioElement } from "./audio/audio_element";

/**
 * How long a server may take for its first bytes, and for the next ones while the user waits. Milliseconds. For 20
 * seconds of the first, a browser holds a request back while another one asks for the same file.
 */
const longestStart = 80_000;
const longestGap = 8000;

/**
 * Calls back when no more comes of what a sound or a video needs. The browser itself would wait for ever for the rest
 * of a broken connection.
 */
export function onSilentServer(element: AudioElement, react: () => void): void {
  let patience = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  const wait = () => {
    end();
    timer = setTimeout(() => {
      timer = undefined;
      react();
    }, patience);
  };
  const startWaiting = (longest: number) => () => {
    patience = longest;
    wait();
  };
  element.addEventListener("loadstart", startWaiting(longestStart));
  element.addEventListener("waiting", startWaiting(longestGap));
  element.addEventListener("progress", () => timer && wait());
  for (const event of ["canplay", "playing", "pause", "suspend", "emptied", "error"]) {
    element.addEventListener(event, end);
  }
}
