/** Phones type the Arabic forms of two letters, which Persian texts write in another way. */
export const toPersianLetters = (text: string): string => text.replaceAll("ي", "ی").replaceAll("ك", "ک");
