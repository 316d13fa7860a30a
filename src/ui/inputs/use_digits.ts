import { type RefObject, useLayoutEffect, useRef, useState } from "react";
import { keepLatinDigitsOnly } from "../../l10n/digits";

/**
 * Gives what reads the digits of a changed field. What is more than `maxLength` is left out where it was typed, and the
 * cursor stays before the digits that followed it, however the field then groups them. What a keyboard is composing
 * stands in `composed` as it is: into a text that was changed meanwhile, it would write all of it once more.
 */
export function useDigits(
  input: RefObject<HTMLInputElement | null>,
  maxLength = Number.POSITIVE_INFINITY,
): { readonly composed?: string; readonly read: (isComposing: boolean) => string } {
  const behindCursor = useRef<number>(undefined);
  // A refused change draws nothing anew by itself, and the browser then puts the cursor at the end.
  const [{ composed }, draw] = useState<{ readonly composed?: string }>({});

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

  const read = (isComposing: boolean) => {
    const { value, selectionStart } = input.current!;
    const cursor = selectionStart ?? value.length;
    const behind = keepLatinDigitsOnly(value.slice(cursor)).slice(0, maxLength);
    const before = keepLatinDigitsOnly(value.slice(0, cursor)).slice(0, maxLength - behind.length);
    if (!isComposing) behindCursor.current = behind.length;
    draw({ composed: isComposing ? value : undefined });
    return before + behind;
  };
  return { composed, read };
}
