import { formatDurationClockText } from "../../../dates/duration_clock_text";
import { text } from "../../../l10n/texts";
import { doubleTapEnd } from "../../../ui/controls/double_tap";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { useCovered } from "../../../ui/screen/use_covered";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { ClipPlayer } from "../clips/clip_player";
import styles from "./mic_recording_control.module.css";
import { VoiceRecorderController } from "./voice_recorder_controller";

interface MicRecordingControlProps {
  /** What was recorded last. */
  recorded: File | undefined;
  /** The same throughout. */
  onRecorded: (voice: File) => void;
  /** Told that a recording begins, and how to end it in the user's place; then `onRecorded` has had it. */
  onStart?: (finish: () => Promise<void>) => void;
}

/** Records a voice from the microphone and plays it back. */
export function MicRecordingControl({ recorded, onRecorded, onStart }: MicRecordingControlProps) {
  const recorder = useHolder(() => new VoiceRecorderController(onRecorded));
  const player = useHolder(() => new ClipPlayer());
  const { isRecording, elapsed } = useHolderState(recorder);
  const { playing, position } = useHolderState(player);
  useCovered(recorder.interrupt);

  const start = async () => {
    await recorder.startVoiceRecording();
    if (recorder.isVoiceRecording) onStart?.(recorder.stopVoiceRecording);
  };
  const toggle = () => Promise.all([isRecording ? recorder.stopVoiceRecording() : start(), doubleTapEnd()]);

  return (
    <div className={styles.control}>
      <span className={styles.label}>{text("mic_audio")}</span>
      <span className={styles.time}>{formatDurationClockText(playing ? position : elapsed, true)}</span>
      <Pressable
        className={styles.button}
        background="var(--card-surface)"
        radius={17.5}
        aria-label={isRecording ? "پایان ضبط" : text("record_audio")}
        onPress={toggle}
      >
        <Icon name={isRecording ? "stop" : "voice"} size={18} color="#f24759" />
      </Pressable>
      <Pressable
        className={styles.button}
        background="var(--card-surface)"
        radius={17.5}
        aria-label={playing ? "توقف پخش" : "پخش"}
        disabled={isRecording || !recorded}
        onPress={() => (playing ? player.pause() : player.play(recorded!, { fromStart: true }))}
      >
        <Icon
          name={playing ? "pause" : "play"}
          size={playing ? 23 : 29}
          color={isRecording ? "var(--secondary-text)" : "var(--accent-teal)"}
        />
      </Pressable>
    </div>
  );
}
