import { reportCaughtError } from "../../../core/logging/error_reporting";
import { StateHolder } from "../../../core/state/state_holder";
import { type Recording, recordMicrophone } from "../../../platform/microphone/record_microphone";
import { startSounding } from "../start_sounding";
import { showRecordingFailure } from "./show_recording_failure";

interface VoiceRecorderState {
  /** "paused" when a call or another sound came between. What was recorded until then stays. */
  readonly status: "stopped" | "recording" | "paused";
  /** Milliseconds in whole seconds, of which the first counts from its beginning. Stays after the stop. */
  readonly elapsed: number;
}

const second = 1000;

/** Records voices for messages and forms, one at a time. Closing it ends what runs. */
export class VoiceRecorderController extends StateHolder<VoiceRecorderState> {
  readonly #record: typeof recordMicrophone;
  readonly #onFailure: (error: unknown) => void;
  #isStarting = false;
  #recording: Recording | undefined;
  #clock: ReturnType<typeof setInterval> | undefined;

  constructor(record = recordMicrophone, onFailure: (error: unknown) => void = showRecordingFailure) {
    super({ status: "stopped", elapsed: 0 });
    this.#record = record;
    this.#onFailure = onFailure;
  }

  get isVoiceRecording(): boolean {
    return this.state.status !== "stopped";
  }

  /** Asks for the microphone if need be. Nothing records when the user refuses it. */
  async startVoiceRecording(): Promise<void> {
    if (this.#isStarting || this.isVoiceRecording) return;
    this.#isStarting = true;
    try {
      this.#recording = await this.#record(this.#pause);
      if (this.closed) return void this.stopVoiceRecording().catch(reportCaughtError);
      startSounding(this.#pause);
      this.emit({ status: "recording", elapsed: second });
      this.#clock = setInterval(() => {
        this.emit({ ...this.state, elapsed: this.state.elapsed + second });
      }, second);
    } catch (error) {
      this.#onFailure(error);
    } finally {
      this.#isStarting = false;
    }
  }

  /** Gives the recorded file; nothing when none was begun, or when it ended before it held anything. */
  async stopVoiceRecording(): Promise<File | undefined> {
    const recording = this.#recording;
    this.#recording = undefined;
    clearInterval(this.#clock);
    this.emit({ ...this.state, status: "stopped" });
    const file = await recording?.stop();
    return file?.size ? file : undefined;
  }

  readonly #pause = (): void => {
    if (this.state.status !== "recording") return;
    clearInterval(this.#clock);
    this.#recording?.pause();
    this.emit({ ...this.state, status: "paused" });
  };

  override close(): void {
    this.stopVoiceRecording().catch(reportCaughtError);
    super.close();
  }
}
