import type { AudioItem } from "../audio/audio_item";
import { useAudioItem } from "../audio/use_audio_item";
import { PlayControl } from "./play_control";

interface RoundPlayButtonProps {
  /** Nothing while there is no sound to play: the button is faded then. */
  item: AudioItem | undefined;
  /** In place of playing or pausing the item. */
  onPress?: () => unknown;
}

/** The large play button among the tools of a reader. */
export const RoundPlayButton = ({ item, onPress }: RoundPlayButtonProps) =>
  item ? (
    <ItemButton item={item} onPress={onPress} />
  ) : (
    <PlayControl
      status="stopped"
      size={24}
      onPress={onPress}
      {...look}
      style={{ ...look.style, opacity: 0.5 }}
    />
  );

function ItemButton({ item, onPress }: { item: AudioItem; onPress?: () => unknown }) {
  const [{ status }, holder] = useAudioItem(item.link);
  return <PlayControl status={status} size={24} onPress={onPress ?? (() => holder.toggle(item))} {...look} />;
}

const look = {
  background: "var(--accent-teal)",
  radius: 75,
  // Where the tools don't all fit, it stays in view.
  style: { position: "sticky", insetInlineEnd: 0, width: 75, height: 75, color: "#ffffff" },
} as const;
