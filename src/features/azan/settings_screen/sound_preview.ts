import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { text } from "../../../l10n/texts";
import { createAudio } from "../../../platform/audio/create_audio";
import { setVolume } from "../../../platform/audio/set_volume";
import { showToastMessage } from "../../../ui/feedback/toast";
import { ClipPlayer } from "../../media";
import { readAzanSettings } from "../settings/azan_settings";
import { type AzanSoundOption, isRemoteSound } from "../sounds/azan_sound_option";
import { openSound } from "../sounds/open_sound";

const tellMissing = () => showToastMessage(text("sound_not_available"));

/** Lets the user hear a sound before he chooses it. */
export class SoundPreview extends ClipPlayer {
  readonly #audio: HTMLAudioElement;
  #uri: string | undefined;

  constructor(audio = createAudio()) {
    super(audio, tellMissing);
    this.#audio = audio;
    this.setVolume(readAzanSettings().volume);
  }

  /** From 0 to 100. */
  setVolume(volume: number): void {
    setVolume(this.#audio, volume / 100);
  }

  isPlaying({ uri }: AzanSoundOption): boolean {
    return this.state.playing && this.#uri === uri;
  }

  async toggle(option: AzanSoundOption): Promise<void> {
    if (this.state.playing) return this.pause();
    const clip = isRemoteSound(option)
      ? option.uri
      : await openSound(option.uri).catch(handleGlobalException);
    if (this.closed) return;
    if (!clip) return void tellMissing();
    this.#uri = option.uri;
    // Not awaited: a sound that is still on its way can be stopped.
    void this.play(clip, { fromStart: true });
  }
}
