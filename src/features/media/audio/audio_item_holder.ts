import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { StateHolder } from "../../../core/state/state_holder";
import type { AudioItem } from "./audio_item";
import type { AudioPlayerService, AudioState } from "./audio_player_service";
import { loadAudioProgressByLink } from "./audio_progress";

/** What a view shows of its own item. Times are milliseconds. */
export interface AudioItemState extends Omit<AudioState, "item" | "isFound" | "muted"> {
  /** Its length is being asked for. */
  readonly measures?: boolean;
}

/**
 * One item as its views show it: how it was left, and while it is the player's current one, what the player does
 * with it.
 */
export class AudioItemHolder extends StateHolder<AudioItemState> {
  readonly #player: AudioPlayerService;
  readonly #link: string;

  constructor(player: AudioPlayerService, link: string) {
    super({ status: "stopped", position: 0, buffered: 0, speed: 1 });
    this.#player = player;
    this.#link = link;
    const unsubscribe = player.subscribe(() => this.#follow());
    this.atClose(unsubscribe);
    if (this.isCurrent) this.#follow();
    else this.#restore().catch(handleGlobalException);
  }

  /** Whether the player holds this item. */
  get isCurrent(): boolean {
    return this.#player.state.item?.link === this.#link;
  }

  /** Asks for the length of an item that was not played yet. */
  async measure(): Promise<void> {
    this.emit({ ...this.state, measures: true });
    const duration = await this.#player.getAudioItemDuration(this.#link).catch(handleGlobalException);
    this.emit({ ...this.state, duration: duration || this.state.duration, measures: false });
  }

  /** Plays or pauses the item, the first time at the speed that was chosen before, which is stored only now. */
  async toggle(item: AudioItem): Promise<void> {
    const { speed } = this.state;
    await this.#player.toggleAudioItemPlayback(item);
    if (speed !== 1 && this.isCurrent && this.#player.state.speed !== speed)
      this.#player.setAudioItemSpeed(this.#link, speed);
  }

  seek(position: number): void {
    if (this.isCurrent) this.#player.seek(position);
  }

  seekBy(step: number): void {
    if (this.isCurrent) this.#player.seekBy(step);
  }

  /** Half as fast again, up to twice as fast, then as it was spoken. */
  cycleSpeed(): void {
    const faster = this.state.speed + 0.5;
    const speed = faster > 2 ? 1 : faster;
    this.#player.setAudioItemSpeed(this.#link, speed);
    this.emit({ ...this.state, speed });
  }

  #follow(): void {
    const { item, isFound, muted: _, duration = this.state.duration, ...state } = this.#player.state;
    if (this.isCurrent) {
      this.emit(isFound ? { ...this.state, ...state, duration } : { ...this.state, status: state.status });
    } else if (this.state.status !== "stopped") {
      // Another sound leaves this one its place, a stop doesn't.
      const position = item ? this.state.position : 0;
      this.emit({ ...this.state, status: "stopped", position });
    }
  }

  async #restore(): Promise<void> {
    const progress = await loadAudioProgressByLink(this.#link);
    if (!progress || this.isCurrent) return;
    const { position, speed, totalDuration } = progress;
    this.emit({
      ...this.state,
      position,
      // The user may have chosen one meanwhile.
      speed: this.state.speed === 1 ? speed : this.state.speed,
      duration: this.state.duration ?? (totalDuration || undefined),
    });
  }
}
