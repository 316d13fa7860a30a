import { numberToArabicWords } from "./arabic_number_words";
import { numberToEnglishWords } from "./english_number_words";
import { currentLanguage } from "./language";
import { numberToPersianWords } from "./persian_number_words";

/** A count, page or other whole number from 0 in the words of the language in use; in digits for Urdu. */
export function spellNumberInAppLanguage(value: number): string {
  switch (currentLanguage().code) {
    case "fa":
      return numberToPersianWords(value);
    case "ar":
      return numberToArabicWords(value);
    case "en":
      return numberToEnglishWords(value);
    case "ur":
      return String(value);
  }
}
