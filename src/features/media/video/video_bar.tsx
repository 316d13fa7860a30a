import type { ReactNode } from "react";
import { formatDurationClockText } from "../../../dates/duration_clock_text";
import { SpeedControl } from "../audio_panels/speed_control";
import { SeekBar } from "../seek_bar";
import type { ControlsHolder } from "./controls_holder";
import styles from "./video_bar.module.css";
import type { VideoHolder, VideoState } from "./video_holder";

interface VideoBarProps {
  video: VideoHolder;
  state: VideoState;
  controls: ControlsHolder;
  /** The buttons between the speed and the seek bar. */
  children: ReactNode;
  /** The button at the end. */
  end?: ReactNode;
}

/** The line of controls at the foot of a video. It stays as long as a finger is on it. */
export const VideoBar = ({ video, state, controls, children, end }: VideoBarProps) => (
  <div
    className={styles.bar}
    onPointerDown={() => controls.hold()}
    onPointerUp={() => controls.hideLater()}
    onPointerCancel={() => controls.hideLater()}
  >
    <SpeedControl
      speed={state.speed}
      background="rgb(255 255 255 / 15%)"
      onPress={() => video.cyclePlaybackSpeed()}
    />
    {children}
    <div className={styles.seek} dir="ltr">
      <SeekBar {...state} onSeek={(position) => video.seek(position)} />
      <div className={styles.times}>
        <span>{formatDurationClockText(state.position)}</span>
        <span>{formatDurationClockText(state.duration ?? 0)}</span>
      </div>
    </div>
    {end}
  </div>
);
