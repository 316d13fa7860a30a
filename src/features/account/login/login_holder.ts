import { type FormErrors, FormHolder } from "../../../core/state/form_holder";
import { text } from "../../../l10n/texts";
import { AccountRepository } from "../account_repository";
import { type Contact, cleanContact, isEmailAddress, isIranianMobileNumber } from "../records/contact";

interface LoginForm {
  /** A mobile number or an e-mail address, as typed. */
  readonly identifier: string;
  readonly privacyAccepted: boolean;
}

/** The first step of signing in: a code goes to the user's number or address, which `submit` gives. */
export class LoginHolder extends FormHolder<LoginForm, Contact> {
  readonly #repository = new AccountRepository();

  constructor() {
    super({ identifier: "", privacyAccepted: false });
  }

  protected override findErrors({ identifier, privacyAccepted }: LoginForm): FormErrors<LoginForm> {
    if (!privacyAccepted) return { privacyAccepted: text("please_accept_privacy_policy") };
    return { identifier: findIdentifierError(cleanContact(identifier)) };
  }

  protected override async send({ identifier }: LoginForm): Promise<Contact> {
    const value = cleanContact(identifier);
    const contact: Contact = { kind: isIranianMobileNumber(value) ? "phone" : "email", value };
    await this.#repository.requestSignInCode(contact);
    return contact;
  }
}

function findIdentifierError(identifier: string): string | undefined {
  if (identifier === "") return text("enter_phone_email");
  if (isIranianMobileNumber(identifier) || isEmailAddress(identifier)) return undefined;
  if (!/^\d[^@]*$/.test(identifier)) return text("invalid_email");
  // Those of Iran's neighbours begin with 9, too, where their user leaves out the "+" or "00".
  const isMeantAsIranian = /^((0098|98)0?|0)9|^9\d{0,9}$/.test(identifier);
  return text(isMeantAsIranian ? "invalid_phone_number" : "foreign_phone_number");
}
