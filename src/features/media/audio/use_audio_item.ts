import { useEffect, useMemo } from "react";
import { useHolderState } from "../../../ui/screen/use_holder";
import { AudioItemHolder, type AudioItemState } from "./audio_item_holder";
import { audioPlayer } from "./audio_player";

/** For a view of one item: its state, and the holder that plays it, moves it and changes its speed. */
export function useAudioItem(link: string): [AudioItemState, AudioItemHolder] {
  const holder = useMemo(() => new AudioItemHolder(audioPlayer(), link), [link]);
  useEffect(() => () => holder.close(), [holder]);
  return [useHolderState(holder), holder];
}
