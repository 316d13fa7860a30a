const fields = "input:not([type=checkbox],[type=radio],[type=range]), textarea, [contenteditable]";

/** Whether the phone's keyboard is there as long as the element has the focus. */
export const opensKeyboard = (element: Element | null): boolean =>
  element?.matches(fields) === true && matchMedia("(pointer: coarse)").matches;
