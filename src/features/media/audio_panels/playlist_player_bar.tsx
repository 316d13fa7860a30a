import { useEffect, useRef, useState } from "react";
import { text } from "../../../l10n/texts";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { IconButton } from "../../../ui/controls/icon_button";
import { showToastMessage } from "../../../ui/feedback/toast";
import type { AudioItem } from "../audio/audio_item";
import { audioPlayer } from "../audio/audio_player";
import { useAudioItem } from "../audio/use_audio_item";
import { AudioPanel } from "./audio_panel";
import { ChipControl } from "./chip_control";

/** What comes after a sound: nothing, the same again, or the next of the list. */
export type AudioRepeatMode = "First" | "Current" | "Sorted";

interface Order {
  readonly icon: IconName;
  readonly toast: "play_current_audio" | "repeat_current_audio" | "sequential_audio_playback";
  readonly next: AudioRepeatMode;
}

const orders: Readonly<Record<AudioRepeatMode, Order>> = {
  First: { icon: "repeat_first", toast: "play_current_audio", next: "Current" },
  Current: { icon: "repeat2", toast: "repeat_current_audio", next: "Sorted" },
  Sorted: { icon: "play_sort", toast: "sequential_audio_playback", next: "First" },
};

export interface PlaylistPlayerBarProps {
  item: AudioItem;
  /** Hides the bar; the sound goes on. */
  onCollapse: () => void;
  /** For a caller that keeps it; otherwise it begins anew with each item. */
  repeatMode?: AudioRepeatMode;
  onRepeatModeChange?: (mode: AudioRepeatMode) => void;
  /** Asks for the next sound of the list, once for each item. */
  onNext?: () => void;
}

/** The player over a text that is recited. */
export const PlaylistPlayerBar = (props: PlaylistPlayerBarProps) => (
  <ItemBar key={props.item.link} {...props} />
);

function ItemBar({ item, onCollapse, repeatMode, onRepeatModeChange, onNext }: PlaylistPlayerBarProps) {
  const [state, holder] = useAudioItem(item.link);
  const [ownMode, setOwnMode] = useState<AudioRepeatMode>("First");
  const mode = repeatMode ?? ownMode;
  const { icon, toast, next } = orders[mode];

  const hasEnded = state.status === "ended";
  const latest = useRef({ mode, onNext, hadEnded: hasEnded, hasAsked: false });
  Object.assign(latest.current, { mode, onNext });
  useEffect(() => {
    const { mode, onNext, hadEnded, hasAsked } = latest.current;
    latest.current.hadEnded = hasEnded;
    if (!hasEnded || hadEnded) return;
    if (mode === "Current") void audioPlayer().play();
    if (mode === "Sorted" && !hasAsked) {
      latest.current.hasAsked = true;
      onNext?.();
    }
  }, [hasEnded]);

  const changeMode = () => {
    setOwnMode(next);
    showToastMessage(text(orders[next].toast));
    onRepeatModeChange?.(next);
  };
  return (
    <AudioPanel
      item={item}
      state={state}
      holder={holder}
      background="var(--player-veil)"
      radius={15}
      order={
        <IconButton icon={icon} label={text(toast)} size={28} color="currentcolor" onPress={changeMode} />
      }
      collapse={
        <ChipControl label="بستن پخش‌کننده" onPress={onCollapse}>
          <Icon name="zoom_in" size={18} />
        </ChipControl>
      }
    />
  );
}
