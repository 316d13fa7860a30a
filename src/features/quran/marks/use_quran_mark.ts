import { useSyncExternalStore } from "react";
import { describeFault } from "../../../core/api/api_error";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { text } from "../../../l10n/texts";
import { showToastMessage } from "../../../ui/feedback/toast";
import { type QuranMark, quranMarks } from "./quran_marks";

/** Whether a place or a verse is a favourite, and what changes that. */
export function useQuranMark(mark: QuranMark): { isMarked: boolean; toggle: () => Promise<void> } {
  const marks = quranMarks();
  const isMarked = useSyncExternalStore(marks.subscribe, () => marks.has(mark));
  const toggle = () =>
    marks.toggle(mark).catch((error) => {
      handleGlobalException(error);
      showToastMessage(describeFault(error, text("an_error_occurred_try_again")));
    });
  return { isMarked, toggle };
}
