import { useSyncExternalStore } from "react";
import { currentLanguage, onLanguageChange } from "../../l10n/language";
import type { LanguageOption } from "../../l10n/language_option";

/** The language in use; the component is drawn again after each change. */
export const useLanguage = (): LanguageOption => useSyncExternalStore(onLanguageChange, currentLanguage);
