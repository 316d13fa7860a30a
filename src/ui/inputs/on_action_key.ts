import type { KeyboardEvent } from "react";

/** What an Enter has for a code when all that it does is to end the word that is being composed. */
const endOfWord = 229;

/**
 * The `onKeyDown` of a field of one line that does something at the keyboard's action key. Phones keep the last word
 * composing, so that `isComposing` is true at that key, too.
 */
export const onActionKey = (act: (() => unknown) | undefined) => (event: KeyboardEvent) => {
  if (!act || event.key !== "Enter" || event.keyCode === endOfWord) return;
  // Otherwise the key would also press the button that has the focus once a dialog has closed.
  event.preventDefault();
  act();
};
