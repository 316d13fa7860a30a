import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import type { QuranMark } from "./quran_marks";
import { useQuranMark } from "./use_quran_mark";

/** Shows whether a place or a verse is a favourite, and changes that. */
export function MarkStar(mark: QuranMark) {
  const { isMarked, toggle } = useQuranMark(mark);
  return (
    <IconButton
      icon={isMarked ? "star_filled" : "star_outlined"}
      color={isMarked ? "var(--accent-teal)" : undefined}
      size={20}
      label={text("favorite")}
      aria-pressed={isMarked}
      onPress={toggle}
    />
  );
}
