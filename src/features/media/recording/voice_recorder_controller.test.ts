import { afterEach, beforeEach, expect, it, vi } from "vitest";
import type { Recording } from "../../../platform/microphone/record_microphone";
import { startSounding } from "../start_sounding";
import { VoiceRecorderController } from "./voice_recorder_controller";

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const voice = new File(["voice"], "1.mp3");

/** With a microphone that the user allows with `allow`. */
function startRecorder() {
  let allow = () => {};
  const recording = { pause: vi.fn(), stop: vi.fn(async () => voice) };
  const microphone = new Promise<Recording>((resolve) => {
    allow = () => resolve(recording);
  });
  const record = vi.fn((_onInterrupted: () => void) => microphone);
  const onFailure = vi.fn();
  const recorder = new VoiceRecorderController(record, onFailure);
  return { recorder, record, recording, onFailure, allow };
}

it("counts from the moment when the microphone is there until the stop", async () => {
  const { recorder, record, allow } = startRecorder();
  const started = recorder.startVoiceRecording();
  void recorder.startVoiceRecording();
  vi.advanceTimersByTime(5000);
  expect(recorder.state).toEqual({ status: "stopped", elapsed: 0 });
  allow();
  await started;
  expect(recorder.state).toEqual({ status: "recording", elapsed: 1000 });
  vi.advanceTimersByTime(74_000);
  expect(await recorder.stopVoiceRecording()).toBe(voice);
  vi.advanceTimersByTime(5000);
  expect(recorder.state).toEqual({ status: "stopped", elapsed: 75_000 });
  expect(record).toHaveBeenCalledOnce();
  expect(await recorder.stopVoiceRecording()).toBeUndefined();
});

it("waits after a call or another sound, and keeps what was recorded until then", async () => {
  const { recorder, recording, allow } = startRecorder();
  allow();
  await recorder.startVoiceRecording();
  startSounding(() => {});
  vi.advanceTimersByTime(3000);
  expect(recorder.state).toEqual({ status: "paused", elapsed: 1000 });
  expect(recording.pause).toHaveBeenCalledOnce();
  expect(await recorder.stopVoiceRecording()).toBe(voice);
});

it("has recorded nothing when it is stopped at once", async () => {
  const { recorder, recording, allow } = startRecorder();
  recording.stop.mockResolvedValue(new File([], "1.mp3"));
  allow();
  await recorder.startVoiceRecording();
  expect(await recorder.stopVoiceRecording()).toBeUndefined();
});

it("stays stopped without a microphone", async () => {
  const { recorder, record, onFailure } = startRecorder();
  const error = new DOMException("", "NotAllowedError");
  record.mockRejectedValue(error);
  await recorder.startVoiceRecording();
  expect(recorder.state.status).toBe("stopped");
  expect(onFailure).toHaveBeenCalledWith(error);
});

it("lets go of a microphone that comes after its screen has closed", async () => {
  const { recorder, recording, allow } = startRecorder();
  const started = recorder.startVoiceRecording();
  recorder.close();
  allow();
  await started;
  expect(recording.stop).toHaveBeenCalledOnce();
});
