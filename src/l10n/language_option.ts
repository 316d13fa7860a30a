export type LanguageCode = "fa" | "ar" | "en" | "ur";

/** A language that the app has texts in. */
export interface LanguageOption {
  readonly code: LanguageCode;
  readonly direction: "rtl" | "ltr";
  /** The language's name in the language itself. */
  readonly nativeName: string;
  /** The language's name in English, in lower case: the server names some of its fields by it. */
  readonly englishName: string;
}

export const persian: LanguageOption = {
  code: "fa",
  direction: "rtl",
  nativeName: "فارسی",
  englishName: "persian",
};

const languageOptions: readonly LanguageOption[] = [
  persian,
  { code: "ar", direction: "rtl", nativeName: "العربية", englishName: "arabic" },
  { code: "en", direction: "ltr", nativeName: "English", englishName: "english" },
  { code: "ur", direction: "rtl", nativeName: "اردو", englishName: "urdu" },
];

/** The language of a locale name such as "fa", "fa-IR" or "ur_PK". */
export function findLanguage(localeName: string): LanguageOption | undefined {
  const code = localeName.split(/[-_]/, 1)[0];
  return languageOptions.find((language) => language.code === code);
}
