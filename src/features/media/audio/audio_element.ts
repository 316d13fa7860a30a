/** What the player needs of the browser's audio element. `SilentAudio` stands in for it in tests. */
export type AudioElement = Pick<
  HTMLAudioElement,
  | "addEventListener"
  | "buffered"
  | "currentTime"
  | "duration"
  | "ended"
  | "error"
  | "load"
  | "muted"
  | "pause"
  | "paused"
  | "play"
  | "playbackRate"
  | "preload"
  | "removeAttribute"
  | "src"
>;
