import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { StateHolder } from "../../../core/state/state_holder";
import { createAudio } from "../../../platform/audio/create_audio";
import { setVolume } from "../../../platform/audio/set_volume";
import { postIntent } from "../../../platform/intents/intent_mailbox";
import { startSounding } from "../../media";
import type { AzanAlarm } from "../alarms/azan_alarm";
import { azanClock } from "../alarms/azan_clock";
import { reportAzanPlayed } from "../alarms/azan_reports";
import { readAzanSettings, readSoundUri } from "../settings/azan_settings";
import { openSound } from "../sounds/open_sound";
import { defaultSoundUri } from "../sounds/sound_kinds";
import { noteSoundingAlarm } from "./sounding_alarm";

interface AzanSoundState {
  /** It waits for a tap: a browser may ask for one, and another sound may have come in between. */
  readonly isHeldBack: boolean;
  readonly isMuted: boolean;
}

const readVolume = () => readAzanSettings().volume / 100;

/** What is heard of an alarm, as loud as the user has set it. */
export class AzanSound extends StateHolder<AzanSoundState> {
  readonly #alarm: AzanAlarm;
  readonly #audio = createAudio();
  #isAccountedFor = false;

  constructor(alarm: AzanAlarm) {
    super({ isHeldBack: false, isMuted: false });
    this.#alarm = alarm;
    const audio = this.#audio;
    setVolume(audio, readVolume());
    const on = (event: string, listener: () => void) =>
      audio.addEventListener(event, listener, { signal: this.closeSignal });
    on("play", () => startSounding(this.#pause));
    on("playing", () => {
      // Whoever has set the volume to nothing, as the deaf do, has to find it on the screen.
      this.#isAccountedFor ||= !audio.muted;
      noteSoundingAlarm(alarm);
      this.emit({ ...this.state, isHeldBack: false });
      reportAzanPlayed(alarm.at).catch(handleGlobalException);
    });
    on("ended", () => noteSoundingAlarm(undefined));
    on("pause", () => this.emit({ ...this.state, isHeldBack: !audio.ended }));
    on("volumechange", () => this.emit({ ...this.state, isMuted: audio.muted }));
  }

  /** Plays the chosen sound, or the app's own where that can't be had. */
  async ring(): Promise<void> {
    const chosen = readSoundUri(this.#alarm.minutesBefore > 0 ? "reminder" : "azan");
    for (const uri of new Set([chosen, defaultSoundUri])) {
      const sound = await openSound(uri).catch(handleGlobalException);
      if (this.closed || (sound && (await this.#play(sound)))) return;
    }
    this.emit({ ...this.state, isHeldBack: true });
    if (!navigator.userActivation.hasBeenActive) this.#ringAtFirstTap();
  }

  /** Any tap will do for a browser that waits for one, as long as it comes in time. A button has a meaning of its own. */
  #ringAtFirstTap(): void {
    const ring = ({ target }: Event) => {
      if (!this.isOver && !(target as Element).closest("button")) void this.ring();
    };
    addEventListener("click", ring, { capture: true, once: true, signal: this.closeSignal });
  }

  /** Whether it is silent, and its time has passed. */
  get isOver(): boolean {
    return this.#audio.paused && !azanClock().findDue(this.#alarm.at);
  }

  /** Whether it was heard, or its user has been told why it wasn't. */
  get isAccountedFor(): boolean {
    return this.#isAccountedFor;
  }

  /** Has the app tell of an azan whose time has passed unheard. */
  async tellIfMissed(): Promise<void> {
    if (this.#isAccountedFor || !this.isOver) return;
    this.#isAccountedFor = true;
    const reason = this.#audio.muted ? "بلندی صدا صفر است" : "مرورگر پیش از لمس صفحه اجازهٔ پخش صدا نمی‌دهد";
    await postIntent({ silentAzan: this.#alarm, reason });
  }

  toggleVolume(): void {
    // Whoever wants to hear what he has set to nothing hears all of it.
    setVolume(this.#audio, this.#audio.muted ? readVolume() || 1 : 0);
  }

  async #play(sound: Blob): Promise<boolean> {
    URL.revokeObjectURL(this.#audio.src);
    this.#audio.src = URL.createObjectURL(sound);
    try {
      await this.#audio.play();
      return true;
    } catch (error) {
      handleGlobalException(error);
      return false;
    }
  }

  readonly #pause = (): void => this.#audio.pause();

  override close(): void {
    super.close();
    void this.tellIfMissed().catch(handleGlobalException);
    noteSoundingAlarm(undefined);
    this.#pause();
    URL.revokeObjectURL(this.#audio.src);
    this.#audio.removeAttribute("src");
  }
}
