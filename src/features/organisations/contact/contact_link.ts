import type { ContactField } from "../records/organisation";

/**
 * What opens a way of contact. Of an e-mail address only what stands before the "?" counts: after it, recipients and
 * a text could be added to the user's mail.
 */
export function contactLink(field: ContactField, value: string): string {
  if (field === "email") return `mailto:${value.split("?")[0]}`;
  return field === "publicPhoneNumber" ? `tel:${value}` : value;
}
