import type { ReactNode } from "react";
import { IconButton } from "../../../ui/controls/icon_button";
import type { AudioItem } from "../audio/audio_item";
import type { AudioItemHolder, AudioItemState } from "../audio/audio_item_holder";
import { audioPlayer, skipStep } from "../audio/audio_player";
import styles from "./audio_panel.module.css";
import { MuteControl } from "./mute_control";
import { PlayControl } from "./play_control";
import { ProgressArea } from "./progress_area";
import { SpeedControl } from "./speed_control";

interface AudioPanelProps {
  item: AudioItem;
  state: AudioItemState;
  holder: AudioItemHolder;
  background: string;
  radius: number;
  /** Of the row of buttons. */
  height?: number;
  /** One more button beside those that move the sound. */
  order?: ReactNode;
  /** One more button at the end of the row. */
  collapse?: ReactNode;
}

/** The buttons of one sound over its seek bar. They lie from left to right in every language. */
export const AudioPanel = ({
  item,
  state,
  holder,
  background,
  radius,
  height,
  order,
  collapse,
}: AudioPanelProps) => (
  <div className={styles.panel} dir="ltr" style={{ background, borderRadius: radius }}>
    <div className={styles.row} style={{ height }}>
      <IconButton
        icon="backward_10"
        label="ده ثانیه عقب"
        color="currentcolor"
        onPress={() => holder.seekBy(-skipStep)}
      />
      <PlayControl status={state.status} size={22} onPress={() => holder.toggle(item)} />
      <IconButton
        icon="forward_10"
        label="ده ثانیه جلو"
        color="currentcolor"
        onPress={() => holder.seekBy(skipStep)}
      />
      {order}
      <div className={styles.space} />
      <MuteControl player={audioPlayer()} color="currentcolor" />
      <SpeedControl speed={state.speed} onPress={() => holder.cycleSpeed()} />
      {collapse}
    </div>
    <ProgressArea state={state} holder={holder} />
  </div>
);
