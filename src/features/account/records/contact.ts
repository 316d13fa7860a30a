import { keepLatinDigitsOnly, toLatinDigits } from "../../../l10n/digits";
import { withoutDirectionMarks } from "../../../l10n/direction_marks";

/** A mobile number or an e-mail address: by it a user signs in, and to it the codes go. */
export interface Contact {
  readonly kind: "phone" | "email";
  readonly value: string;
}

const mobileNumberPattern = /^((98|\+98|0098|0)9[01239]\d{8})+$/;
const emailPattern = /^[a-zA-Z0-9._%-]+@[a-zA-Z0-9.-]+\.[a-zA-Z]{2,}$/;

/** A number or an address without what a keyboard or a copied text puts beside it. "+98" becomes "0098". */
export const cleanContact = (typed: string): string =>
  toLatinDigits(withoutDirectionMarks(typed))
    .replaceAll(/\s/g, "")
    .replace(/^\+(?=\d)/, "00");

/**
 * The digits of a landline number. The country's code, which a copied one may have, becomes the leading 0. What is too
 * long for one, such as two numbers, stays as it was written.
 */
export function cleanLandline(text: string): string {
  const digits = keepLatinDigitsOnly(text).replace(/^(00)?980?(?=\d{10}$)/, "0");
  return digits.length > 11 ? text : digits;
}

export const isIranianMobileNumber = (text: string): boolean => mobileNumberPattern.test(text);

export const isEmailAddress = (text: string): boolean => emailPattern.test(text);
