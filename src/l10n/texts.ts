import { fa } from "./fa";
import { findLanguage, type LanguageCode, type LanguageOption, persian } from "./language_option";
import type { Message, TranslationTable } from "./translation_table";

export type TextKey = keyof typeof fa;

/** What the caller hands in with a key: nothing for a plain text. */
type TextValues<Key extends TextKey> = (typeof fa)[Key] extends (...values: infer Values) => string
  ? Values
  : [];

const tableLoaders: Record<LanguageCode, () => Promise<TranslationTable>> = {
  fa: async () => fa,
  ar: async () => (await import("./ar")).ar,
  en: async () => (await import("./en")).en,
  ur: async () => (await import("./ur")).ur,
};

let language = persian;
let texts: TranslationTable = fa;
let lastLoad = 0;
const listeners = new Set<() => void>();

/** The text of a key in the language in use, with the caller's values in place. */
export function text<Key extends TextKey>(key: Key, ...values: TextValues<Key>): string {
  const message = texts[key] as Message;
  return typeof message === "string" ? message : message(...(values as never[]));
}

export function currentLanguage(): LanguageOption {
  return language;
}

/**
 * Switches to the language of a locale name, such as "en" or "ur-PK". False, with Persian texts, when the
 * app has none in that language. The last call wins when several overlap.
 */
export async function loadLanguage(localeName: string): Promise<boolean> {
  lastLoad += 1;
  const load = lastLoad;
  const found = findLanguage(localeName);
  const next = found ?? persian;
  const table = await tableLoaders[next.code]();
  if (load === lastLoad && next !== language) {
    language = next;
    texts = { ...fa, ...table };
    for (const listener of [...listeners]) listener();
  }
  return found !== undefined;
}

/** Calls the listener after each change of language, until the function that it returns is called. */
export function onLanguageChange(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
