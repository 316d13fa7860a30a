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
  const recording = { stop: vi.fn(async () => voice) };
  const microphone = new Promise<Recording>((resolve) => {
    allow = () => resolve(recording);
  });
  const record = vi.fn((_onInterrupted: () => void) => microphone);
  const [onRecorded, onFailure] = [vi.fn(), vi.fn()];
  const recorder = new VoiceRecorderController(onRecorded, record, onFailure);
  return { recorder, record, recording, onRecorded, onFailure, allow };
}

it("counts from the moment when the microphone is there until the stop", async () => {
  const { recorder, record, onRecorded, allow } = startRecorder();
  const started = recorder.startVoiceRecording();
  void recorder.startVoiceRecording();
  vi.advanceTimersByTime(5000);
  expect(recorder.state).toEqual({ isRecording: false, elapsed: 0 });
  allow();
  await started;
  expect(recorder.state).toEqual({ isRecording: true, elapsed: 1000 });
  vi.advanceTimersByTime(74_000);
  await recorder.stopVoiceRecording();
  vi.advanceTimersByTime(5000);
  expect(recorder.state).toEqual({ isRecording: false, elapsed: 75_000 });
  expect(record).toHaveBeenCalledOnce();
  await recorder.stopVoiceRecording();
  expect(onRecorded.mock.calls).toEqual([[voice]]);
});

it("ends by a call or another sound, and who ends it then waits for what was recorded", async () => {
  const { recorder, onRecorded, allow } = startRecorder();
  allow();
  await recorder.startVoiceRecording();
  startSounding(() => {});
  expect(recorder.isVoiceRecording).toBe(false);
  await recorder.stopVoiceRecording();
  expect(onRecorded.mock.calls).toEqual([[voice]]);
});

it("hands nothing over that was cancelled or holds nothing", async () => {
  const { recorder, recording, onRecorded, allow } = startRecorder();
  allow();
  await recorder.startVoiceRecording();
  await recorder.cancelVoiceRecording();
  recording.stop.mockResolvedValue(new File([], "1.mp3"));
  await recorder.startVoiceRecording();
  await recorder.stopVoiceRecording();
  expect(recording.stop).toHaveBeenCalledTimes(2);
  expect(onRecorded).not.toHaveBeenCalled();
});

it("stays stopped without a microphone", async () => {
  const { recorder, record, onFailure } = startRecorder();
  const error = new DOMException("", "NotAllowedError");
  record.mockRejectedValue(error);
  await recorder.startVoiceRecording();
  expect(recorder.isVoiceRecording).toBe(false);
  expect(onFailure).toHaveBeenCalledWith(error);
});

it("lets go of a microphone that comes after its screen has closed", async () => {
  const { recorder, recording, onRecorded, allow } = startRecorder();
  const started = recorder.startVoiceRecording();
  recorder.close();
  allow();
  await started;
  expect(recording.stop).toHaveBeenCalledOnce();
  expect(onRecorded).not.toHaveBeenCalled();
});
