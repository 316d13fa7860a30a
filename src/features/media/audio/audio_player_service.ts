import { webAddress } from "../../../core/links/web_address";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { StateHolder } from "../../../core/state/state_holder";
import { isInternetDisconnected } from "../../../platform/connectivity/connectivity";
import { bufferedUntil } from "../buffered_until";
import { onSilentServer } from "../on_silent_server";
import { startSounding } from "../start_sounding";
import type { AudioElement } from "./audio_element";
import type { AudioItem } from "./audio_item";
import {
  type AudioProgressRecord,
  deleteAudioProgressByLink,
  loadAudioProgressByLink,
  saveAudioProgress,
} from "./audio_progress";
import { type AudioStatus, isOnItsWay } from "./audio_status";
import { type Playback, playbackAfter } from "./playback";
import { readAudioLength } from "./read_audio_length";

/** What the player holds. Times are milliseconds. */
export interface AudioState {
  /** What was chosen last; nothing at first and after a stop. */
  readonly item?: AudioItem;
  readonly status: AudioStatus;
  /** Whether its place, length and speed have been looked up already. */
  readonly isFound: boolean;
  readonly position: number;
  readonly buffered: number;
  /** Not known before the sound has loaded for the first time. */
  readonly duration?: number;
  readonly speed: number;
  readonly muted: boolean;
}

/** Why a sound does not play. */
export type AudioFailure = "offline" | "failed";

/** Gives the downloaded copy of a link, if there is one. */
export type FindDownloadedFile = (link: string) => Promise<Blob | undefined>;

/** What the element holds of the item. */
interface Source {
  /** The address of a downloaded copy, which is played in place of what the link leads to. */
  readonly copy: string | undefined;
  /** Where it goes on as soon as it has loaded. */
  start: number | undefined;
  /** As long as it was when it had loaded before. */
  readonly storedDuration: number | undefined;
}

/** How much of the place may be lost when the phone ends the app while it plays. */
const savingStep = 15_000;

/**
 * The app's one player of sounds. It plays one item at a time, takes a downloaded copy where there is one, and keeps
 * for each link how far it was played and how fast.
 */
export class AudioPlayerService extends StateHolder<AudioState> {
  readonly #createAudio: () => AudioElement;
  readonly #audio: AudioElement;
  readonly #findFile: FindDownloadedFile;
  readonly #onFailure: (failure: AudioFailure, item: AudioItem) => void;
  #item: AudioItem | undefined;
  #source: Source | undefined;
  #playback: Playback = { phase: "closed" };
  /** Of several sounds that are tapped while their copies are looked for, only the last one plays. */
  #toggles = 0;
  #savedLink: string | undefined;
  #savedPosition = 0;

  constructor(
    createAudio: () => AudioElement,
    findFile: FindDownloadedFile,
    onFailure: (failure: AudioFailure, item: AudioItem) => void = () => {},
  ) {
    super({ status: "stopped", isFound: false, position: 0, buffered: 0, speed: 1, muted: false });
    const audio = createAudio();
    this.#createAudio = createAudio;
    this.#audio = audio;
    this.#findFile = findFile;
    this.#onFailure = onFailure;
    const reactions: Partial<Record<keyof HTMLMediaElementEventMap, () => void>> = {
      loadedmetadata: () => this.#goToStart(),
      play: () => startSounding(this.pause, () => void this.play()),
      playing: () => this.#change("heard"),
      // The phone pauses by itself too, for a call or when the headphones are taken off.
      pause: () => this.savePlace(),
      ended: () => this.#item && this.#forgetPlace(this.#item.link),
      timeupdate: () => this.#advance(),
      error: () => this.#fail(),
      durationchange: () => {},
      progress: () => {},
      seeked: () => {},
      ratechange: () => {},
      volumechange: () => {},
    };
    for (const [event, react] of Object.entries(reactions)) {
      audio.addEventListener(event, () => {
        react();
        this.#follow();
      });
    }
    audio.addEventListener("emptied", () => this.#goOnAfterReload());
    onSilentServer(audio, () => this.#fail());
  }

  /** Also while it waits for the line. */
  isAudioItemPlaying(link: string): boolean {
    const { status } = this.state;
    return (status === "playing" || status === "waiting") && this.#item?.link === link;
  }

  /**
   * Pauses the item when it plays, else plays it from where it was left. The one that it replaces keeps its place, or
   * gets the place that is given: 0 lets it begin anew next time.
   */
  async toggleAudioItemPlayback(item: AudioItem, placeOfReplaced?: number): Promise<void> {
    this.#toggles += 1;
    const toggle = this.#toggles;
    if (this.isAudioItemPlaying(item.link)) return this.pause();
    if (!webAddress(item.link)) return this.#onFailure("failed", item);
    if (this.#item?.link !== item.link) {
      if (isInternetDisconnected()) {
        const copy = await this.#findCopy(item.link);
        // The user has tapped another one meanwhile.
        if (toggle !== this.#toggles) return;
        // Without a connection, what plays goes on.
        if (!copy) return this.#onFailure("offline", item);
      }
      this.#leave(placeOfReplaced);
    }
    this.#item = item;
    return this.play();
  }

  /** Plays what comes next by itself: nobody may be looking, so it waits for a connection. */
  async playNext(item: AudioItem, placeOfReplaced?: number): Promise<void> {
    if (this.#item?.link === item.link) return this.play();
    this.#toggles += 1;
    this.#leave(placeOfReplaced);
    this.#item = item;
    return this.#searchOrTell("next", item);
  }

  /** Plays the current item, from its stored place and at its stored speed when it was not loaded yet. */
  async play(): Promise<void> {
    const item = this.#item;
    if (!item || isOnItsWay(this.#status())) return;
    return this.#playback.phase === "closed" ? this.#searchOrTell("wanted", item) : this.#start();
  }

  /** Searches for the item. When there is no hope left, the user is told instead. */
  async #searchOrTell(event: "wanted" | "next" | "cutOff" | "failed", item: AudioItem): Promise<void> {
    this.#change(event);
    this.#follow();
    if (this.#playback.phase === "searching") return this.#search(item);
    this.#onFailure(!this.#source?.copy && isInternetDisconnected() ? "offline" : "failed", item);
  }

  /** Plays the item from its copy or from the web. */
  async #search(item: AudioItem): Promise<void> {
    const search = this.#playback;
    const delay = (search.gap?.tryAt ?? 0) - Date.now();
    if (delay > 0) await new Promise((resolve) => setTimeout(resolve, delay));
    const [file, stored] = await Promise.all([
      this.#findCopy(item.link),
      this.#source ? undefined : loadAudioProgressByLink(item.link).catch(handleGlobalException),
    ]);
    // It was paused, or another wish has followed.
    if (this.#playback !== search) return;
    // The user may have moved it until now.
    const left = this.#source && {
      position: this.#position(),
      speed: this.#audio.playbackRate,
      totalDuration: this.#duration() ?? 0,
    };
    this.#load(item, file, left ?? (stored || undefined));
    this.#follow();
  }

  readonly pause = (): void => {
    this.#change("paused");
    this.#audio.pause();
    this.#follow();
  };

  /** Ends what plays and forgets its place; when a link is given, only if that one is the current item's. */
  stopAudioPlayback(link = this.#item?.link): void {
    if (link === undefined || link !== this.#item?.link) return;
    this.#release();
    this.#change("left");
    this.#item = undefined;
    this.#follow();
    this.#forgetPlace(link);
  }

  seek(position: number): void {
    if (!this.#source) return;
    this.savePlace();
    if (this.#source.start === undefined) this.#audio.currentTime = position / 1000;
    else this.#source.start = position;
    this.#follow();
  }

  /** Moves by whole seconds, back with a negative step. Forward it waits until the length is known. */
  seekBy(step: number): void {
    const { position, duration } = this.state;
    if (step > 0 && duration === undefined) return;
    const target = 1000 * (Math.trunc(position / 1000) + Math.trunc(step / 1000));
    this.seek(Math.min(Math.max(target, 0), duration ?? target));
  }

  /** Keeps the speed for the link, and takes it at once when the link is loaded. */
  setAudioItemSpeed(link: string, speed: number): void {
    if (this.#source && this.#item?.link === link) this.#audio.playbackRate = speed;
    this.#save(link, { speed });
  }

  toggleMute(): void {
    this.#audio.muted = !this.#audio.muted;
  }

  /** The length of a sound that need not be the current one; nothing when it can't be learnt. */
  async getAudioItemDuration(link: string): Promise<number | undefined> {
    const stored = (await loadAudioProgressByLink(link))?.totalDuration ?? 0;
    if (stored >= 1000) return stored;
    const file = await this.#findCopy(link);
    const address = file ? URL.createObjectURL(file) : webAddress(link);
    if (!address || (!file && isInternetDisconnected())) return undefined;
    try {
      return (await readAudioLength(address, this.#createAudio())) || undefined;
    } finally {
      if (file) URL.revokeObjectURL(address);
    }
  }

  /** The first of several sounds that has a downloaded copy. */
  async findDownloaded<Sound extends Pick<AudioItem, "link">>(
    sounds: readonly Sound[],
  ): Promise<Sound | undefined> {
    for (const sound of sounds) if (await this.#findCopy(sound.link)) return sound;
    return undefined;
  }

  /** Stores how far the sound was played. Happens by itself too, so that little is lost when the phone ends the app. */
  savePlace(): void {
    if (!this.#item || !this.#source || this.#audio.ended) return;
    const { link } = this.#item;
    const position = this.#position();
    // Nothing new: another window may have played on from there.
    if (link === this.#savedLink && position === this.#savedPosition) return;
    this.#savedLink = link;
    this.#savedPosition = position;
    this.#save(link, { position, totalDuration: this.#duration() });
  }

  /** Where the disk fails, the sound comes from the web. */
  async #findCopy(link: string): Promise<Blob | undefined> {
    return (await this.#findFile(link).catch(handleGlobalException)) ?? undefined;
  }

  #advance(): void {
    this.#change("advanced");
    if (Math.abs(this.#position() - this.#savedPosition) >= savingStep) this.savePlace();
  }

  /** Whether the disk takes it or not, the sound goes on. */
  #save(link: string, progress: Partial<AudioProgressRecord>): void {
    saveAudioProgress(link, progress).catch(handleGlobalException);
  }

  #forgetPlace(link: string): void {
    deleteAudioProgressByLink(link).catch(handleGlobalException);
  }

  /** Without a line, what is known of the sound can be seen and changed already. */
  #load(item: AudioItem, file: Blob | undefined, progress: AudioProgressRecord | undefined): void {
    this.#release();
    const copy = file && URL.createObjectURL(file);
    const start = progress?.position ?? 0;
    this.#savedPosition = start;
    this.#source = { copy, start, storedDuration: progress?.totalDuration || undefined };
    const isInReach = copy !== undefined || !isInternetDisconnected();
    if (isInReach) this.#audio.src = copy ?? webAddress(item.link)!;
    this.#audio.playbackRate = progress?.speed ?? 1;
    if (isInReach) {
      this.#change("found");
      this.#start();
    } else void this.#searchOrTell("cutOff", item);
  }

  #start(): void {
    // What comes of it is told by events. It is no error when a pause or another sound comes first.
    this.#audio.play().catch(() => {});
  }

  /** Safari loads a sound anew that had not come whole when its user went to another page, once he is back. */
  #goOnAfterReload(): void {
    const source = this.#source;
    if (!source || source.start !== undefined) return;
    const { position, speed, status } = this.state;
    source.start = position;
    this.#audio.playbackRate = speed;
    if (status === "playing") this.#start();
  }

  #goToStart(): void {
    const source = this.#source;
    if (source?.start === undefined) return;
    if (source.start < (this.#duration() ?? 0)) this.#audio.currentTime = source.start / 1000;
    source.start = undefined;
  }

  /** The place stays, so that another try goes on from there. */
  #fail(): void {
    const source = this.#source;
    const item = this.#item;
    // The next try may be on its way already.
    if (!source || !item || this.#playback.phase === "searching") return;
    const { error, paused } = this.#audio;
    // These fail the next time, too.
    const isBroken = error && (source.copy || error.code === error.MEDIA_ERR_DECODE);
    source.start = this.#position();
    this.#audio.pause();
    void this.#searchOrTell(isBroken || paused ? "failed" : "cutOff", item);
  }

  /** The current item keeps its place, or gets the one that is given. */
  #leave(place?: number): void {
    if (this.#item && place !== undefined) this.#save(this.#item.link, { position: place });
    else this.savePlace();
    this.#release();
    this.#change("left");
  }

  #release(): void {
    if (!this.#source) return;
    if (this.#source.copy) URL.revokeObjectURL(this.#source.copy);
    this.#source = undefined;
    this.#audio.removeAttribute("src");
    this.#audio.load();
  }

  #position(): number {
    return this.#source?.start ?? this.#audio.currentTime * 1000;
  }

  #duration(): number | undefined {
    const { duration } = this.#audio;
    return Number.isFinite(duration) ? duration * 1000 : this.#source?.storedDuration;
  }

  #change(event: keyof typeof playbackAfter): void {
    this.#playback = playbackAfter[event](this.#playback, { place: this.#position(), now: Date.now() });
  }

  #status(): AudioStatus {
    const { phase, gap } = this.#playback;
    if (!this.#item) return "stopped";
    if (phase !== "searching") {
      if (this.#audio.ended) return "ended";
      if (phase === "closed" || this.#audio.paused) return "paused";
      if (phase === "heard") return "playing";
    }
    return gap ? "waiting" : "loading";
  }

  #follow(): void {
    this.emit({
      item: this.#item,
      status: this.#status(),
      isFound: this.#source !== undefined,
      position: this.#position(),
      buffered: bufferedUntil(this.#audio),
      duration: this.#duration(),
      speed: this.#audio.playbackRate,
      muted: this.#audio.muted,
    });
  }
}
