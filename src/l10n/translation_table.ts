/** A value that a text shows: it is written in its ordinary text form. */
export type TextArgument = string | number;

/** A text of the user interface, or a function that builds it from the caller's values. */
export type Message = string | ((...values: never[]) => string);

/** The texts of one language by key. */
export type TranslationTable = Readonly<Record<string, Message>>;
