import { webAddress } from "../../../core/links/web_address";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { StateHolder } from "../../../core/state/state_holder";
import { setVolume } from "../../../platform/audio/set_volume";
import { onSleep } from "../../../platform/window_sleep/window_sleep";
import type { AudioElement } from "../audio/audio_element";
import type { FindDownloadedFile } from "../audio/audio_player_service";
import { bufferedUntil } from "../buffered_until";
import { onSilentServer } from "../on_silent_server";
import { endSounding, startSounding } from "../start_sounding";

/** What a video needs of the browser's element. */
export type VideoElement = AudioElement &
  Pick<
    HTMLVideoElement,
    "loop" | "playsInline" | "readyState" | "seeking" | "videoHeight" | "videoWidth" | "volume"
  >;

/** Times are milliseconds. */
export interface VideoState {
  /** "empty" until the video is asked for; "ready" as soon as its length and its shape are known. */
  readonly status: "empty" | "loading" | "ready" | "failed";
  readonly playing: boolean;
  /** Waits for more of the video to come. */
  readonly buffering: boolean;
  readonly position: number;
  readonly buffered: number;
  readonly duration?: number;
  readonly speed: number;
  /** From 0 to 1. */
  readonly volume: number;
  /** Width divided by height. */
  readonly ratio: number;
}

const followed = [
  "canplay",
  "durationchange",
  "pause",
  "playing",
  "progress",
  "ratechange",
  "seeked",
  "seeking",
  "timeupdate",
  "volumechange",
  "waiting",
];

const haveFutureData = 3;

/**
 * One video, which plays over and over, from a downloaded copy where there is one. It loads nothing before `load`, and
 * keeps no place once it is closed.
 */
export class VideoHolder<Element extends VideoElement = HTMLVideoElement> extends StateHolder<VideoState> {
  readonly element: Element;
  readonly #link: string;
  readonly #findFile: FindDownloadedFile;
  /** As long as a copy is looked for: whether the video will play. */
  #search: { plays: boolean } | undefined;
  /** Where the video will begin, until its length is known. Sent there sooner, it would stand still in Safari's engine. */
  #start: number | undefined;
  #copy: string | undefined;
  #status: VideoState["status"] = "empty";

  constructor(link: string, element: Element, findFile: FindDownloadedFile = async () => undefined) {
    super({
      status: "empty",
      playing: false,
      buffering: false,
      position: 0,
      buffered: 0,
      speed: 1,
      volume: 1,
      ratio: 1,
    });
    this.#link = link;
    this.#findFile = findFile;
    this.element = element;
    element.loop = true;
    element.preload = "metadata";
    // An iPhone would put its own player over the app.
    element.playsInline = true;
    element.addEventListener("loadedmetadata", () => {
      if (this.#start) element.currentTime = this.#start / 1000;
      this.#start = undefined;
      this.#become("ready");
    });
    element.addEventListener("error", () => this.#become("failed"));
    element.addEventListener("play", () => startSounding(this.pause, this.play));
    for (const event of followed) element.addEventListener(event, () => this.#follow());
    onSilentServer(element, () => {
      // What came later would sound behind the message.
      element.pause();
      this.#become("failed");
    });
    this.atClose(onSleep((awake) => this.#restUntil(awake)));
  }

  /** Loads the video, or does it again after a failure: then it goes on where it was. */
  load(position = this.state.position): void {
    const address = webAddress(this.#link);
    const search = address ? { plays: false } : undefined;
    this.#search = search;
    this.#start = position;
    this.#become(address ? "loading" : "failed");
    if (!address) return;
    const finding = this.#findFile(this.#link).catch(handleGlobalException);
    void finding.then((file) => {
      if (!search || this.#search !== search) return;
      this.#search = undefined;
      this.#releaseCopy();
      if (file) this.#copy = URL.createObjectURL(file);
      const { speed } = this.state;
      this.element.src = this.#copy ?? address;
      this.element.playbackRate = speed;
      this.#start = position;
      if (search.plays) this.play();
      this.#follow();
    });
  }

  readonly play = (): void => {
    if (this.#status === "empty" || this.#status === "failed") this.load();
    if (this.#search) this.#search.plays = true;
    // Phones want to be asked during the tap, even if there is nothing to play yet. What comes of it is told by events.
    // It is no error when a pause comes first.
    this.element.play().catch(() => this.#follow());
  };

  readonly pause = (): void => {
    if (this.#search) this.#search.plays = false;
    this.element.pause();
  };

  /** Left alone, the video would stand still in Safari's engine when its page is back, and count as playing. */
  async #restUntil(awake: Promise<void>): Promise<void> {
    if (this.element.paused) return;
    this.pause();
    await awake;
    if (!this.closed) this.play();
  }

  seek(position: number): void {
    if (this.#status !== "ready") return;
    if (this.#start === undefined) this.element.currentTime = position / 1000;
    else this.#start = position;
    // Who leaves the screen at once has gone there, too.
    this.#follow();
  }

  /** Moves by whole seconds, back with a negative step. */
  skip(seconds: number): void {
    this.seek(1000 * Math.max(Math.trunc(this.#position() / 1000) + seconds, 0));
  }

  /** From 1 by halves to 2, then to 1 again. */
  cyclePlaybackSpeed(): void {
    const next = this.state.speed + 0.5;
    this.element.playbackRate = next > 2 ? 1 : next;
  }

  setVolume(volume: number): void {
    setVolume(this.element, volume);
  }

  toggleMute(): void {
    this.setVolume(this.state.volume === 0 ? 1 : 0);
  }

  #position(): number {
    return this.#start ?? this.element.currentTime * 1000;
  }

  #become(status: VideoState["status"]): void {
    this.#status = status;
    this.#follow();
  }

  #follow(): void {
    const video = this.element;
    const isReady = this.#status === "ready";
    this.emit({
      status: this.#status,
      playing: isReady && !video.paused,
      buffering: isReady && video.readyState < haveFutureData && (!video.paused || video.seeking),
      // A failure may empty the element. The next try goes on from here.
      position: this.#status === "failed" ? this.state.position : this.#position(),
      buffered: bufferedUntil(video),
      duration: Number.isFinite(video.duration) ? video.duration * 1000 : undefined,
      speed: video.playbackRate,
      volume: video.muted ? 0 : video.volume,
      ratio: video.videoWidth / video.videoHeight || this.state.ratio,
    });
  }

  override close(): void {
    this.pause();
    endSounding(this.pause);
    super.close();
    this.#search = undefined;
    this.element.removeAttribute("src");
    this.element.load();
    this.#releaseCopy();
  }

  #releaseCopy(): void {
    if (this.#copy) URL.revokeObjectURL(this.#copy);
    this.#copy = undefined;
  }
}
