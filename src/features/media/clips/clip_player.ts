import { webAddress } from "../../../core/links/web_address";
import { StateHolder } from "../../../core/state/state_holder";
import { text } from "../../../l10n/texts";
import { createAudio } from "../../../platform/audio/create_audio";
import { showToastMessage } from "../../../ui/feedback/toast";
import type { AudioElement } from "../audio/audio_element";
import { startSounding } from "../start_sounding";

/** A short sound: a file of the user's or a link. */
export type Clip = Blob | string;

interface ClipState {
  /** What was played last. */
  readonly clip?: Clip;
  readonly playing: boolean;
  /** Milliseconds. */
  readonly position: number;
}

type ClipElement = AudioElement & Pick<HTMLAudioElement, "loop">;

interface PlayOptions {
  /** Begins anew where it would go on. */
  readonly fromStart?: boolean;
  /** Over and over, until it is paused. */
  readonly loops?: boolean;
}

/** Plays recorded voices and other short sounds beside the app's player. It keeps no places and has no bar. */
export class ClipPlayer extends StateHolder<ClipState> {
  readonly #audio: ClipElement;
  readonly #onFailure: () => void;
  #clip: Clip | undefined;

  constructor(
    audio: ClipElement = createAudio(),
    onFailure: () => void = () => showToastMessage(text("error_occurred")),
  ) {
    super({ playing: false, position: 0 });
    this.#audio = audio;
    this.#onFailure = onFailure;
    audio.addEventListener("play", () => startSounding(this.pause));
    for (const event of ["play", "pause", "timeupdate", "seeked", "ended"]) {
      audio.addEventListener(event, () => this.#follow());
    }
  }

  async play(clip: Clip, { fromStart = false, loops = false }: PlayOptions = {}): Promise<void> {
    if (this.#clip !== clip) this.#load(clip);
    else if (fromStart) this.#audio.currentTime = 0;
    this.#audio.loop = loops;
    try {
      await this.#audio.play();
    } catch (error) {
      // It is no failure when a pause or another clip came first.
      if ((error as Error).name === "AbortError" || this.#clip !== clip) return;
      this.#release();
      this.#onFailure();
    }
  }

  readonly pause = (): void => this.#audio.pause();

  #load(clip: Clip): void {
    this.#release();
    this.#clip = clip;
    this.#audio.src = (typeof clip === "string" ? webAddress(clip) : URL.createObjectURL(clip)) ?? "";
  }

  #release(): void {
    if (!this.#clip) return;
    this.#audio.pause();
    URL.revokeObjectURL(this.#audio.src);
    this.#audio.removeAttribute("src");
    this.#audio.load();
    this.#clip = undefined;
    this.#follow();
  }

  #follow(): void {
    const { paused, ended, currentTime } = this.#audio;
    this.emit({ clip: this.#clip, playing: !paused && !ended, position: currentTime * 1000 });
  }

  override close(): void {
    this.#release();
    super.close();
  }
}
