import { StarButton } from "../../../ui/controls/star_button";
import type { QuranMark } from "./quran_marks";
import { useQuranMark } from "./use_quran_mark";

/** Shows whether a place or a verse is a favourite, and changes that. */
export function MarkStar(mark: QuranMark) {
  const { isMarked, toggle } = useQuranMark(mark);
  return <StarButton isMarked={isMarked} onToggle={toggle} />;
}
