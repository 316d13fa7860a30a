/** Leaves out the signs that nobody sees and that only set the direction of what follows; they come with copied texts. */
export const withoutDirectionMarks = (text: string): string => text.replaceAll(/\p{Bidi_Control}/gu, "");
