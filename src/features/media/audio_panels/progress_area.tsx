import { formatDurationClockText } from "../../../dates/duration_clock_text";
import { Spinner } from "../../../ui/controls/spinner";
import type { AudioItemHolder, AudioItemState } from "../audio/audio_item_holder";
import { isOnItsWay } from "../audio/audio_status";
import { SeekBar } from "../seek_bar";
import styles from "./audio_panel.module.css";

interface ProgressAreaProps {
  state: AudioItemState;
  holder: AudioItemHolder;
  /** Stands before the length, which is then alone until the sound has begun. */
  lengthLabel?: string;
}

/** The seek bar with the place and the length of the sound under it. */
export const ProgressArea = ({ state, holder, lengthLabel }: ProgressAreaProps) => (
  <div className={styles.progress}>
    <SeekBar {...state} onSeek={(position) => holder.seek(position)} disabled={state.status === "stopped"} />
    <div className={styles.times}>
      <span>{(!lengthLabel || state.position > 0) && formatDurationClockText(state.position)}</span>
      {state.duration !== undefined && (
        <span dir="auto">
          {lengthLabel} {formatDurationClockText(state.duration)}
        </span>
      )}
      {state.duration === undefined && (state.measures || isOnItsWay(state.status)) && (
        <Spinner size={9} strokeWidth={1} color="rgb(255 255 255 / 24%)" turn={1.4} />
      )}
    </div>
  </div>
);
