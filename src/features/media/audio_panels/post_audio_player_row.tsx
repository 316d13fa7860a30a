import { useEffect } from "react";
import type { AudioItem } from "../audio/audio_item";
import { useAudioItem } from "../audio/use_audio_item";
import styles from "./audio_panel.module.css";
import { PlayControl } from "./play_control";
import { ProgressArea } from "./progress_area";
import { SpeedControl } from "./speed_control";

interface PostAudioPlayerRowProps {
  item: AudioItem;
  /** Stands before the length of the sound. */
  lengthLabel?: string;
}

/** The player of one sound in one row, such as that of an organisation's post. */
export function PostAudioPlayerRow({ item, lengthLabel }: PostAudioPlayerRowProps) {
  const [state, holder] = useAudioItem(item.link);
  useEffect(() => void holder.measure(), [holder]);
  return (
    <div className={styles.post} dir="ltr">
      <PlayControl
        status={state.status}
        size={22}
        style={{ width: 75, height: 75 }}
        background="var(--accent-teal)"
        radius={20}
        onPress={() => holder.toggle(item)}
      />
      <ProgressArea state={state} holder={holder} lengthLabel={lengthLabel} />
      <SpeedControl speed={state.speed} size={40} onPress={() => holder.cycleSpeed()} />
    </div>
  );
}
