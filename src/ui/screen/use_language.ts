import { useSyncExternalStore } from "react";
import type { LanguageOption } from "../../l10n/language_option";
import { currentLanguage, onLanguageChange } from "../../l10n/texts";

/** The language in use; the component is drawn again after each change. */
export const useLanguage = (): LanguageOption => useSyncExternalStore(onLanguageChange, currentLanguage);
