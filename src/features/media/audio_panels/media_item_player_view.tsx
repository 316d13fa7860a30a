import { useEffect } from "react";
import type { AudioItem } from "../audio/audio_item";
import { useAudioItem } from "../audio/use_audio_item";
import { AudioPanel } from "./audio_panel";

interface MediaItemPlayerViewProps {
  item: AudioItem;
  /** Of the row of buttons. */
  height?: number;
  background?: string;
}

/** The player of one sound, such as those of a content. */
export function MediaItemPlayerView({
  item,
  height,
  background = "var(--player-fill)",
}: MediaItemPlayerViewProps) {
  const [state, holder] = useAudioItem(item.link);
  useEffect(() => void holder.measure(), [holder]);
  return (
    <AudioPanel
      item={item}
      state={state}
      holder={holder}
      height={height}
      background={background}
      radius={20}
    />
  );
}
