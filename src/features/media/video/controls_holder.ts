import { StateHolder } from "../../../core/state/state_holder";
import type { VideoHolder, VideoState } from "./video_holder";

type Video = Pick<VideoHolder, "pause" | "play"> & { readonly state: Pick<VideoState, "playing"> };

/** Whether the controls of a video are in sight. They hide by themselves, but never while it is paused. */
export class ControlsHolder extends StateHolder<boolean> {
  readonly #video: Video;
  readonly #hideAfter: number;
  readonly #staysWhilePaused: boolean;
  #isHeld: boolean;
  #timer: ReturnType<typeof setTimeout> | undefined;

  /**
   * They go `hideAfter` milliseconds after a tap. With `staysWhilePaused` they are there from the beginning, and no
   * tap on the picture hides them before the user has pressed play.
   */
  constructor(video: Video, hideAfter: number, staysWhilePaused = false) {
    super(staysWhilePaused);
    this.#video = video;
    this.#hideAfter = hideAfter;
    this.#staysWhilePaused = staysWhilePaused;
    this.#isHeld = staysWhilePaused;
  }

  /** After a tap on the picture. */
  toggle(): void {
    if (!this.state) this.#show();
    else if (!this.#isHeld) this.emit(false);
  }

  togglePlayPause(): void {
    const { playing } = this.#video.state;
    this.#isHeld = playing && this.#staysWhilePaused;
    if (playing) this.#video.pause();
    else this.#video.play();
    this.#show();
  }

  /** Keeps them in sight while a finger moves one of them. */
  hold(): void {
    clearTimeout(this.#timer);
    this.emit(true);
  }

  #show(): void {
    this.emit(true);
    this.hideLater();
  }

  hideLater(): void {
    clearTimeout(this.#timer);
    this.#timer = setTimeout(() => {
      if (this.#video.state.playing && !this.#isHeld) this.emit(false);
    }, this.#hideAfter);
  }
}
