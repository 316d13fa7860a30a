import { currentLanguage } from "./language";
import type { LanguageCode } from "./language_option";

export interface LocalizeFieldsOptions {
  /** The languages that have no field of their own. */
  skipLanguages?: readonly LanguageCode[];
  /** Keeps the Persian value where the language has none, in place of `missingText`. */
  keepOwnValueWhenMissing?: boolean;
  missingText?: string;
  /** Names the fields by "english" in place of "en". */
  useEnglishLanguageName?: boolean;
}

/**
 * Puts the values of the language in use under the plain field names. The templates name each field's
 * variant, such as `{ name: "{key}Name" }` for "enName". In Persian the record itself comes back.
 */
export function localizeJsonFieldsForLanguage<Fields extends Readonly<Record<string, unknown>>>(
  templates: Readonly<Record<string, string>>,
  record: Fields,
  options: LocalizeFieldsOptions = {},
): Fields {
  const { skipLanguages = [], keepOwnValueWhenMissing = false, missingText = "" } = options;
  const { code, englishName } = currentLanguage();
  if (code === "fa") return record;
  const language = options.useEnglishLanguageName ? englishName : code;
  const localized: Record<string, unknown> = { ...record };
  for (const [field, template] of Object.entries(templates)) {
    const variant = skipLanguages.includes(code) ? undefined : record[template.replaceAll("{key}", language)];
    localized[field] = variant ?? (keepOwnValueWhenMissing ? record[field] : missingText);
  }
  return localized as Fields;
}
