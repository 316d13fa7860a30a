import { text } from "../../../l10n/texts";

/** An empty number passes. */
export function findLandlineError(number: string): string | undefined {
  return number === "" || number.length === 11 ? undefined : text("invalid_landline_phone");
}

/** An empty code passes. */
export function findNationalCodeError(code: string): string | undefined {
  return code === "" || code.length === 10 ? undefined : text("invalid_national_code");
}
