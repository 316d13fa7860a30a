import { fa } from "./fa";
import { textsOf } from "./language";

export type TextKey = keyof typeof fa;

/** The text of a key in the language in use, with the caller's values in place. */
export const text = textsOf(fa);
