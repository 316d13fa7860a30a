import { keepLatinDigitsOnly } from "../../../l10n/digits";
import { text as translate } from "../../../l10n/texts";
import { type Contact, cleanContact, isEmailAddress } from "./contact";

/** A mobile number or e-mail address as it stands in a form. A new one needs a code before it is the user's. */
export interface ContactEntry {
  readonly kind: Contact["kind"];
  /** A mobile number stands without its leading 0, after the country's code. */
  readonly text: string;
  /** The user's own, as last confirmed. */
  readonly confirmed: string;
}

const mobileNumberLength = 10;

export const contactEntryOf = (kind: Contact["kind"], value = ""): ContactEntry =>
  confirmContactEntry(changeContactEntry({ kind, text: "", confirmed: "" }, value));

export function changeContactEntry(entry: ContactEntry, typed: string): ContactEntry {
  if (entry.kind === "email") return { ...entry, text: cleanContact(typed) };
  const number = keepLatinDigitsOnly(typed).replace(/^((00)?98(?=9)|0)/, "");
  // A whole number takes no further digit, wherever that is typed.
  const isWhole = entry.text.length === mobileNumberLength && number.length > mobileNumberLength;
  return isWhole ? entry : { ...entry, text: number.slice(0, mobileNumberLength) };
}

/** The entry once the user has proved that its text is his. */
export const confirmContactEntry = (entry: ContactEntry): ContactEntry => ({
  ...entry,
  confirmed: entry.text,
});

export const isContactConfirmed = ({ text, confirmed }: ContactEntry): boolean => text === confirmed;

/** Why no code can go there, if that is so. */
export function findContactError({ kind, text }: ContactEntry): string | undefined {
  if (kind === "email") return isEmailAddress(text) ? undefined : translate("invalid_email");
  return text.length === mobileNumberLength ? undefined : translate("invalid_phone_number");
}

export function contactOfEntry({ kind, text }: ContactEntry): Contact {
  return { kind, value: kind === "phone" && text.length === mobileNumberLength ? `0${text}` : text };
}
