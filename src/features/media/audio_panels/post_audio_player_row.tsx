import { useEffect } from "react";
import type { AudioItem } from "../audio/audio_item";
import { useAudioItem } from "../audio/use_audio_item";
import styles from "./audio_panel.module.css";
import { PlayControl } from "./play_control";
import { ProgressArea } from "./progress_area";
import { SpeedControl } from "./speed_control";

/** The sound of an organisation's post, in one row. */
export function PostAudioPlayerRow({ item }: { item: AudioItem }) {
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
      <ProgressArea state={state} holder={holder} />
      <SpeedControl speed={state.speed} size={40} onPress={() => holder.cycleSpeed()} />
    </div>
  );
}
