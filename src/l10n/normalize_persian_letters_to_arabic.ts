/** Writes the Persian kaf and yeh as the Arabic letters, as the Arabic texts that searches go through do. */
export function normalizePersianLettersToArabic(text: string): string {
  return text.replaceAll("ک", "ك").replaceAll("ی", "ي");
}
