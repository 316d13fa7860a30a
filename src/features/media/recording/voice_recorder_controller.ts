import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { StateHolder } from "../../../core/state/state_holder";
import { type Recording, recordMicrophone } from "../../../platform/microphone/record_microphone";
import { startSounding } from "../start_sounding";
import { showRecordingFailure } from "./show_recording_failure";

interface VoiceRecorderState {
  readonly isRecording: boolean;
  /** Milliseconds in whole seconds, of which the first counts from its beginning. Stays after the stop. */
  readonly elapsed: number;
}

const second = 1000;

/**
 * Records voices for messages and forms, one at a time, and hands each over when it ends: by its user, by a call or
 * another sound, or with the screen.
 */
export class VoiceRecorderController extends StateHolder<VoiceRecorderState> {
  readonly #onRecorded: (voice: File) => void;
  readonly #record: typeof recordMicrophone;
  readonly #onFailure: (error: unknown) => void;
  #isStarting = false;
  #recording: Recording | undefined;
  #handingOver: Promise<void> | undefined;
  #clock: ReturnType<typeof setInterval> | undefined;

  constructor(
    onRecorded: (voice: File) => void,
    record = recordMicrophone,
    onFailure: (error: unknown) => void = showRecordingFailure,
  ) {
    super({ isRecording: false, elapsed: 0 });
    this.#onRecorded = onRecorded;
    this.#record = record;
    this.#onFailure = onFailure;
  }

  get isVoiceRecording(): boolean {
    return this.state.isRecording;
  }

  /** Asks for the microphone if need be. Nothing records when the user refuses it. */
  async startVoiceRecording(): Promise<void> {
    if (this.#isStarting || this.isVoiceRecording) return;
    this.#isStarting = true;
    try {
      this.#recording = await this.#record(this.interrupt);
      if (this.closed) return void this.cancelVoiceRecording().catch(handleGlobalException);
      startSounding(this.interrupt);
      this.emit({ isRecording: true, elapsed: second });
      this.#clock = setInterval(() => {
        this.emit({ ...this.state, elapsed: this.state.elapsed + second });
      }, second);
    } catch (error) {
      this.#onFailure(error);
    } finally {
      this.#isStarting = false;
    }
  }

  /** Settles when what was recorded has been handed over, if it held anything. */
  readonly stopVoiceRecording = async (): Promise<void> => {
    const recording = this.#end();
    if (recording) {
      this.#handingOver = recording.stop().then((voice) => {
        if (voice.size > 0) this.#onRecorded(voice);
      });
    }
    await this.#handingOver;
  };

  /** Ends the recording and drops it. */
  async cancelVoiceRecording(): Promise<void> {
    await this.#end()?.stop();
  }

  #end(): Recording | undefined {
    const recording = this.#recording;
    this.#recording = undefined;
    clearInterval(this.#clock);
    this.emit({ ...this.state, isRecording: false });
    return recording;
  }

  /** Ends it in its user's place. What was recorded until then is handed over. */
  readonly interrupt = (): void => void this.stopVoiceRecording().catch(handleGlobalException);

  override close(): void {
    this.interrupt();
    super.close();
  }
}
