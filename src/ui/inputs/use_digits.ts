import { type RefObject, useLayoutEffect, useReducer, useRef } from "react";
import { keepLatinDigitsOnly } from "../../l10n/digits";

/**
 * Gives what reads the digits of a changed field. What is more than `maxLength` is left out where it was typed, and the
 * cursor stays before the digits that followed it, however the field then groups them.
 */
export function useDigits(
  input: RefObject<HTMLInputElement | null>,
  maxLength = Number.POSITIVE_INFINITY,
): () => string {
  const behindCursor = useRef<number>(undefined);
  // A refused change draws nothing anew by itself, and the browser then puts the cursor at the end.
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  useLayoutEffect(() => {
    const behind = behindCursor.current;
    behindCursor.current = undefined;
    if (behind === undefined) return;
    const { value } = input.current!;
    // Before a comma, so that the next deletion takes a digit.
    let place = 0;
    while (keepLatinDigitsOnly(value.slice(place)).length > behind) place += 1;
    input.current!.setSelectionRange(place, place);
  });

  return () => {
    const { value, selectionStart } = input.current!;
    const cursor = selectionStart ?? value.length;
    const behind = keepLatinDigitsOnly(value.slice(cursor)).slice(0, maxLength);
    const before = keepLatinDigitsOnly(value.slice(0, cursor)).slice(0, maxLength - behind.length);
    behindCursor.current = behind.length;
    redraw();
    return before + behind;
  };
}
