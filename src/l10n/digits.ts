/** Writes Persian and Arabic-Indic digits as 0-9; all other characters stay. */
export function toLatinDigits(text: string): string {
  return text.replace(/[۰-۹٠-٩]/g, (digit) => String(digit.charCodeAt(0) & 0xf));
}

/** The digits of a text as 0-9, without separators, signs and letters. */
export function keepLatinDigitsOnly(text: string): string {
  return toLatinDigits(text).replace(/[^0-9]/g, "");
}

/** The digits of a whole number with a comma after each three. */
export const groupThousands = (digits: string): string => digits.replaceAll(/\B(?=(\d{3})+$)/g, ",");
