import { faFirst } from "./fa_first";
import { textsOf } from "./language";

/** `text` for all that the main page is made of. */
export const text = textsOf(faFirst);
