import { useState } from "react";
import { formatDurationClockText } from "../../../dates/duration_clock_text";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { ClipPlayer } from "../clips/clip_player";
import styles from "./mic_recording_control.module.css";
import { VoiceRecorderController } from "./voice_recorder_controller";

interface MicRecordingControlProps {
  /** What was recorded before. */
  recorded?: File;
  onRecorded: (file: File) => void;
  /** Told that a recording begins, and how to end it in the user's place; then `onRecorded` has had it. */
  onStart?: (finish: () => Promise<void>) => void;
}

/** Records a voice from the microphone and plays it back. Each finished recording takes the place of the last. */
export function MicRecordingControl({ recorded: former, onRecorded, onStart }: MicRecordingControlProps) {
  const recorder = useHolder(() => new VoiceRecorderController());
  const player = useHolder(() => new ClipPlayer());
  const { status, elapsed } = useHolderState(recorder);
  const { playing, position } = useHolderState(player);
  const [made, setMade] = useState<File>();
  const file = made ?? former;
  const isRecording = status !== "stopped";

  const finish = async () => {
    if (recorder.state.status === "stopped") return;
    const recorded = await recorder.stopVoiceRecording();
    setMade(recorded);
    if (recorded) onRecorded(recorded);
  };
  const record = async () => {
    if (isRecording) return finish();
    await recorder.startVoiceRecording();
    // Without a microphone, what was recorded before stays.
    if (!recorder.isVoiceRecording) return;
    setMade(undefined);
    onStart?.(finish);
  };

  return (
    <div className={styles.control}>
      <span className={styles.label}>{text("mic_audio")}</span>
      <span className={styles.time}>{formatDurationClockText(playing ? position : elapsed, true)}</span>
      <Pressable
        className={styles.button}
        background="var(--card-surface)"
        radius={17.5}
        aria-label={isRecording ? "پایان ضبط" : text("record_audio")}
        onPress={record}
      >
        <Icon name={isRecording ? "stop" : "voice"} size={18} color="#f24759" />
      </Pressable>
      <Pressable
        className={styles.button}
        background="var(--card-surface)"
        radius={17.5}
        aria-label={playing ? "توقف پخش" : "پخش"}
        disabled={isRecording || !file}
        onPress={() => (playing ? player.pause() : player.play(file!, { fromStart: true }))}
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
