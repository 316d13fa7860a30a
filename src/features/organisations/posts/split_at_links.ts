/**
 * The pieces of a text, of which every second one is an address. The sign that ends its sentence, or the bracket around
 * it, is none of it.
 */
export const splitAtLinks = (text: string): string[] =>
  text.split(/(https?:\/\/(?:\([^\s()]*\)|[^\s()])*(?:\([^\s()]*\)|[^\s.,،;؛:!?؟…'"«»“”()[\]]))/);
