import type { ChangeEvent } from "react";
import { showToastMessage } from "../feedback/toast";

interface TextLimits {
  maxLength?: number;
  maxLines?: number;
}

const countLines = (text: string) => text.split("\n").length;

/**
 * The `onChange` of a field that holds `value` and takes no more letters and lines than that. A change that makes more
 * is refused as a whole, and the user is told: a browser would cut off the end of what he pastes in silence.
 */
export const takeText =
  (value: string, limits: TextLimits, onChange: (text: string) => void) =>
  ({ target }: ChangeEvent<HTMLInputElement | HTMLTextAreaElement>) => {
    const typed = target.value;
    const { maxLength = Number.POSITIVE_INFINITY, maxLines = Number.POSITIVE_INFINITY } = limits;
    // One that is too long already may get shorter step by step.
    const isTooLong = typed.length > Math.max(maxLength, value.length);
    if (!isTooLong && countLines(typed) <= Math.max(maxLines, countLines(value))) return onChange(typed);

    // Else the cursor would go to the end.
    const cursor = value.length - (typed.length - target.selectionEnd!);
    target.value = value;
    target.setSelectionRange(cursor, cursor);
    showToastMessage(`بیشتر از ${isTooLong ? `${maxLength} حرف` : `${maxLines} سطر`} جا نمی‌شود.`);
  };
