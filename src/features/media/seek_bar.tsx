import { formatDurationClockText } from "../../dates/duration_clock_text";
import { Slider } from "../../ui/inputs/slider";

interface SeekBarProps {
  /** All times are milliseconds. */
  position: number;
  buffered: number;
  duration?: number;
  onSeek: (position: number) => void;
  /** For what is not loaded and so can't be moved. */
  disabled?: boolean;
}

/** How far a sound or a video has got; moves it when the finger comes off. Stands on a ground of any colour. */
export const SeekBar = ({ position, buffered, duration = 0, onSeek, disabled }: SeekBarProps) => (
  <Slider
    label="جای پخش"
    value={position}
    ready={buffered}
    max={duration}
    valueText={formatDurationClockText(position)}
    onChoose={onSeek}
    look="player"
    disabled={disabled || duration === 0}
  />
);
