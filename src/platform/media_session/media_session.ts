/** What the phone shows of a sound on its lock screen and among its notifications. Times are milliseconds. */
export interface SessionState {
  readonly title: string;
  readonly subtitle?: string;
  readonly picture?: string;
  readonly playing: boolean;
  readonly position: number;
  readonly duration?: number;
  readonly speed: number;
}

/** What the buttons there, and those of headphones, ask for. */
export interface SessionControls {
  play(): unknown;
  pause(): void;
  stop(): void;
  seek(position: number): void;
  seekBy(step: number): void;
}

const session = (): MediaSession | undefined => globalThis.navigator?.mediaSession;

export function receiveSessionControls(controls: SessionControls, step: number): void {
  const set = session()?.setActionHandler.bind(session());
  set?.("play", () => controls.play());
  set?.("pause", () => controls.pause());
  set?.("stop", () => controls.stop());
  set?.("seekto", ({ seekTime = 0 }) => controls.seek(seekTime * 1000));
  set?.("seekbackward", ({ seekOffset }) => controls.seekBy(-(seekOffset ? seekOffset * 1000 : step)));
  set?.("seekforward", ({ seekOffset }) => controls.seekBy(seekOffset ? seekOffset * 1000 : step));
}

/** Shows the sound, or nothing after it was stopped. */
export function showMediaSession(state: SessionState | undefined): void {
  const shown = session();
  if (!shown) return;
  if (!state) {
    shown.metadata = null;
    shown.playbackState = "none";
    shown.setPositionState();
    return;
  }
  const { title, subtitle: artist = "", picture, playing, position, duration, speed } = state;
  if (shown.metadata?.title !== title || shown.metadata.artist !== artist) {
    shown.metadata = new MediaMetadata({ title, artist, artwork: picture ? [{ src: picture }] : [] });
  }
  shown.playbackState = playing ? "playing" : "paused";
  if (duration === undefined) shown.setPositionState();
  else {
    shown.setPositionState({
      duration: duration / 1000,
      position: Math.min(position, duration) / 1000,
      playbackRate: speed,
    });
  }
}
