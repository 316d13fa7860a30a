import { onSleep } from "../window_sleep/window_sleep";

/** A recording that has begun. */
export interface Recording {
  /** Ends it, lets go of the microphone and gives what was recorded. */
  stop(): Promise<File>;
}

/** The first that the browser knows: AAC wherever the phone has it. */
const types = ["audio/mp4;codecs=mp4a.40.2", "audio/mp4", "audio/webm"];

const microphone: MediaTrackConstraints = {
  channelCount: 2,
  sampleRate: 44_100,
  autoGainControl: false,
  echoCancellation: false,
  noiseSuppression: false,
};

/**
 * Asks for the microphone and records from it. `onInterrupted` is called when the phone takes it away, for a call
 * for instance, and when the user goes to another page: Safari drops what still runs then. Throws the browser's own
 * error when it can't be had.
 */
export async function recordMicrophone(onInterrupted: () => void): Promise<Recording> {
  const stream = await navigator.mediaDevices.getUserMedia({ audio: microphone });
  const release = () => {
    for (const track of stream.getTracks()) track.stop();
  };
  try {
    const mimeType = types.find((type) => MediaRecorder.isTypeSupported(type));
    const recorder = new MediaRecorder(stream, { mimeType, audioBitsPerSecond: 128_000 });
    // Receivers know voices by this ending, whatever they are made of.
    const name = `${Date.now()}.mp3`;
    const pieces: Blob[] = [];
    recorder.addEventListener("dataavailable", ({ data }) => pieces.push(data));
    const ended = new Promise((resolve) => recorder.addEventListener("stop", resolve));
    recorder.start();
    for (const event of ["mute", "ended"]) {
      stream.getAudioTracks()[0]?.addEventListener(event, onInterrupted);
    }
    const stopListening = onSleep(onInterrupted);
    return {
      async stop() {
        stopListening();
        if (recorder.state !== "inactive") recorder.stop();
        await ended;
        release();
        return new File(pieces, name, { type: recorder.mimeType });
      },
    };
  } catch (error) {
    release();
    throw error;
  }
}

/**
 * Whether the user has refused the microphone so that the browser no longer asks him. Counts as such where the browser
 * doesn't tell, as Firefox before 132.
 */
export async function isMicrophoneBlocked(): Promise<boolean> {
  try {
    const permission = await navigator.permissions.query({ name: "microphone" });
    return permission.state === "denied";
  } catch {
    return true;
  }
}
