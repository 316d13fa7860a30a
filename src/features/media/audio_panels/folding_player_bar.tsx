import { Icon, type IconName } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import type { AudioItem } from "../audio/audio_item";
import { audioPlayer } from "../audio/audio_player";
import { useHeldLink } from "../audio/use_held_link";
import { usePlayerState } from "../audio/use_player_state";
import styles from "./folding_player_bar.module.css";
import { PlaylistPlayerBar, type PlaylistPlayerBarProps } from "./playlist_player_bar";

interface FoldingPlayerBarProps extends Omit<PlaylistPlayerBarProps, "item" | "onCollapse"> {
  item: AudioItem | undefined;
  isOpen: boolean;
  /** Opens it again. Without one, it tells whether the sound is on. */
  openIcon?: IconName;
  onOpenChange: (isOpen: boolean) => void;
}

/**
 * The player at the top of a reader's panel, while the item is what the app plays. Folded away, it goes on all the
 * same.
 */
export function FoldingPlayerBar({ item, isOpen, openIcon, onOpenChange, ...bar }: FoldingPlayerBarProps) {
  const heldLink = useHeldLink();
  const muted = usePlayerState(audioPlayer(), (state) => state.muted);
  if (!item || item.link !== heldLink) return null;
  return (
    <>
      <div className={styles.bar} hidden={!isOpen}>
        <PlaylistPlayerBar {...bar} item={item} onCollapse={() => onOpenChange(false)} />
      </div>
      {!isOpen && (
        <Pressable className={styles.open} aria-label="باز کردن پخش‌کننده" onPress={() => onOpenChange(true)}>
          <Icon name={openIcon ?? (muted ? "volume_down" : "volume_up")} size={16} color="var(--icon-grey)" />
        </Pressable>
      )}
    </>
  );
}
