import { useSyncExternalStore } from "react";
import { Icon } from "../../../../ui/controls/icon";
import { Pressable } from "../../../../ui/controls/pressable";
import { useHolderState } from "../../../../ui/screen/use_holder";
import { audioPlayer, PlaylistPlayerBar } from "../../../media";
import { type QuranAudioHolder, quranAudioKind } from "./quran_audio_holder";
import styles from "./quran_player_bar.module.css";

/** The reader's sound that the player holds. */
export function useRecitedLink(): string | undefined {
  const player = audioPlayer();
  return useSyncExternalStore(player.subscribe, () => {
    const { item } = player.state;
    return item?.kind === quranAudioKind ? item.link : undefined;
  });
}

/** The player over the verses, while their recitation is what the app plays. Folded away, it goes on all the same. */
export function QuranPlayerBar({ audio, onNext }: { audio: QuranAudioHolder; onNext: () => void }) {
  const { item, repeatMode, isBarOpen } = useHolderState(audio);
  const recited = useRecitedLink();
  if (!item || item.link !== recited) return null;
  return (
    <>
      <div className={styles.bar} hidden={!isBarOpen}>
        <PlaylistPlayerBar
          // It takes a mode only when it begins.
          key={repeatMode}
          item={item}
          repeatMode={repeatMode}
          onRepeatModeChange={(mode) => audio.setRepeatMode(mode)}
          onCollapse={() => audio.openBar(false)}
          onNext={onNext}
        />
      </div>
      {!isBarOpen && (
        <Pressable className={styles.open} aria-label="باز کردن پخش‌کننده" onPress={() => audio.openBar(true)}>
          <Icon name="zoom_out" size={16} color="var(--icon-grey)" />
        </Pressable>
      )}
    </>
  );
}
