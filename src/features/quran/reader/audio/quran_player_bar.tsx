import { useHolderState } from "../../../../ui/screen/use_holder";
import { FoldingPlayerBar } from "../../../media";
import type { QuranAudioHolder } from "./quran_audio_holder";

/** The player over the verses, while their recitation is what the app plays. */
export function QuranPlayerBar({ audio, onNext }: { audio: QuranAudioHolder; onNext: () => void }) {
  const { item, repeatMode, isBarOpen } = useHolderState(audio);
  return (
    <FoldingPlayerBar
      item={item}
      isOpen={isBarOpen}
      openIcon="zoom_out"
      onOpenChange={(isOpen) => audio.openBar(isOpen)}
      repeatMode={repeatMode}
      onRepeatModeChange={(mode) => audio.setRepeatMode(mode)}
      onNext={onNext}
    />
  );
}
