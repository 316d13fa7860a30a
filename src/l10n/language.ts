import { findLanguage, type LanguageCode, type LanguageOption, persian } from "./language_option";
import type { Message, TranslationTable } from "./translation_table";

// The app shows itself in Persian. The tables hold all its texts in four languages, also those that no screen shows
// yet, so that a choice of language can be offered without translating anything anew.

const tableLoaders: Record<LanguageCode, () => Promise<TranslationTable>> = {
  // Persian stands in for what the others lack, so it is at hand where a text is asked for.
  fa: async () => ({}),
  ar: async () => (await import("./ar")).ar,
  en: async () => (await import("./en")).en,
  ur: async () => (await import("./ur")).ur,
};

let language = persian;
let translations: TranslationTable = {};
let lastLoad = 0;
const listeners = new Set<() => void>();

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
    translations = table;
    for (const listener of [...listeners]) listener();
  }
  return found !== undefined;
}

/** Calls the listener after each change of language, until the function that it returns is called. */
export function onLanguageChange(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** What the caller hands in with a key: nothing for a plain text. */
type TextValues<Message> = Message extends (...values: infer Values) => string ? Values : [];

/** Gives the texts of a Persian table in the language in use, with the caller's values in place. */
export const textsOf =
  <Table extends TranslationTable>(persianTable: Table) =>
  <Key extends keyof Table & string>(key: Key, ...values: TextValues<Table[Key]>): string => {
    const message: Message = translations[key] ?? persianTable[key]!;
    return typeof message === "string" ? message : message(...(values as never[]));
  };
