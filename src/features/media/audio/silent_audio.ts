import type { AudioElement } from "./audio_element";

/** Gives the seconds that an address plays, later if need be; nothing for one that can't be loaded. */
type LengthOf = (address: string) => number | undefined | Promise<number | undefined>;

/**
 * The browser's audio element as it behaves, but without a sound and with a time of its own: for tests in Node.
 * What it does by itself it does before the next `setTimeout`.
 */
export class SilentAudio extends EventTarget implements AudioElement {
  readonly #lengthOf: LengthOf;
  #src = "";
  #muted = false;
  #rate = 1;
  #time = 0;
  duration = Number.NaN;
  paused = true;
  readonly error = null;
  preload = "auto" as const;

  constructor(lengthOf: LengthOf) {
    super();
    this.#lengthOf = lengthOf;
  }

  get src(): string {
    return this.#src;
  }

  set src(address: string) {
    this.#src = address;
    this.load();
  }

  get currentTime(): number {
    return this.#time;
  }

  /** Before anything has loaded, this is where it will begin. */
  set currentTime(seconds: number) {
    this.#time = Math.min(Math.max(seconds, 0), this.duration || Number.POSITIVE_INFINITY);
    this.#tell("seeked");
  }

  get playbackRate(): number {
    return this.#rate;
  }

  set playbackRate(rate: number) {
    this.#rate = rate;
    queueMicrotask(() => this.#tell("ratechange"));
  }

  get muted(): boolean {
    return this.#muted;
  }

  set muted(muted: boolean) {
    this.#muted = muted;
    this.#tell("volumechange");
  }

  get ended(): boolean {
    return this.#time >= this.duration;
  }

  get buffered(): TimeRanges {
    return { length: this.duration ? 1 : 0, start: () => 0, end: () => this.duration };
  }

  removeAttribute(): void {
    this.#src = "";
  }

  load(): void {
    this.paused = true;
    this.duration = Number.NaN;
    this.#time = 0;
    this.#rate = 1;
    this.#tell("emptied");
    if (this.#src) void this.#fetch(this.#src);
  }

  async play(): Promise<void> {
    if (this.ended) this.#time = 0;
    const begins = this.paused;
    this.paused = false;
    if (begins) this.#tell("play");
    if (this.duration) this.#tell("playing");
  }

  pause(): void {
    if (this.paused) return;
    this.paused = true;
    this.#tell("pause");
  }

  /** Lets the time pass that the sound needs for so many of its seconds. */
  elapse(seconds: number): void {
    if (this.paused || !this.duration) return;
    this.#time = Math.min(this.#time + seconds, this.duration);
    this.#tell("timeupdate");
    if (!this.ended) return;
    this.paused = true;
    this.#tell("pause");
    this.#tell("ended");
  }

  /** As when the connection breaks. */
  breakOff(): void {
    this.#tell("error");
  }

  async #fetch(address: string): Promise<void> {
    this.#tell("loadstart");
    const length = await this.#lengthOf(address);
    if (this.#src !== address) return;
    if (length === undefined) return this.#tell("error");
    this.duration = length;
    this.#tell("durationchange");
    this.#tell("loadedmetadata");
    if (!this.paused) this.#tell("playing");
  }

  #tell(event: string): void {
    this.dispatchEvent(new Event(event));
  }
}
