import { containsText } from "../../../l10n/contains_text";

interface Described {
  readonly title: string | null;
  readonly description: string | null;
}

/** Gives a test of whether a note or a reminder holds the words, however they are typed. */
export function holdsWords(words: string): (item: Described) => boolean {
  const matches = containsText(words);
  return ({ title, description }) => matches(title) || matches(description);
}
