import type { AppUser, UserCity } from "../../../core/session/app_user";
import { type FormErrors, FormHolder } from "../../../core/state/form_holder";
import { convertDateToCalendarSystem } from "../../../dates/calendar_date";
import { compareCalendarDates } from "../../../dates/compare_calendar_dates";
import { text } from "../../../l10n/texts";
import { AccountRepository } from "../account_repository";
import { findLandlineError, findNationalCodeError } from "../parts/number_errors";
import { type BirthdayEntry, birthdayEntryOf, birthdayOfEntry } from "../records/birthday_entry";
import { isEmailAddress } from "../records/contact";
import {
  type ContactEntry,
  contactEntryOf,
  isContactConfirmed,
  mobileNumberLength,
} from "../records/contact_entry";

interface ProfileForm {
  readonly name: string;
  readonly nationalCode: string;
  readonly mobile: ContactEntry;
  readonly landlinePhone: string;
  readonly gender?: 0 | 1;
  readonly birthday: BirthdayEntry;
  readonly city?: UserCity;
  readonly email: ContactEntry;
  /** A new picture. Without one the user's own stays. */
  readonly avatar?: File;
}

/** The user's profile in the editor, filled from what the app has stored. `submit` gives the changed user. */
export class ProfileEditorHolder extends FormHolder<ProfileForm, AppUser> {
  readonly #repository = new AccountRepository();

  constructor(user: AppUser) {
    super({
      name: user.name ?? "",
      nationalCode: user.nationalCode ?? "",
      mobile: contactEntryOf("phone", user.phoneNumber),
      landlinePhone: user.landlinePhone ?? "",
      gender: user.gender,
      birthday: birthdayEntryOf(user.birthday),
      city: user.city,
      email: contactEntryOf("email", user.email),
    });
  }

  protected override findErrors(form: ProfileForm): FormErrors<ProfileForm> {
    return {
      birthday: findBirthdayError(form.birthday),
      mobile: findMobileError(form.mobile),
      landlinePhone: findLandlineError(form.landlinePhone),
      nationalCode: findNationalCodeError(form.nationalCode),
      email: findEmailError(form.email),
    };
  }

  /** A new number or address is the user's already once it is confirmed, so neither is sent. */
  protected override send(form: ProfileForm): Promise<AppUser> {
    return this.#repository.editProfile({
      name: form.name.trim() || undefined,
      gender: form.gender,
      nationalCode: form.nationalCode || undefined,
      landlinePhone: form.landlinePhone || undefined,
      birthday: birthdayOfEntry(form.birthday),
      city: form.city,
      avatar: form.avatar,
    });
  }
}

function findBirthdayError(entry: BirthdayEntry): string | undefined {
  const birthday = birthdayOfEntry(entry);
  const year = birthday && convertDateToCalendarSystem(birthday, "Shamsi").year;
  const isPossible = year && year >= 1300 && year <= 1399 && compareCalendarDates(birthday, new Date()) <= 0;
  return isPossible ? undefined : text("invalid_birthday");
}

function findMobileError(mobile: ContactEntry): string | undefined {
  if (mobile.text === "" || isContactConfirmed(mobile)) return undefined;
  const isWhole = mobile.text.length === mobileNumberLength;
  return text(isWhole ? "phone_number_need_to_check" : "invalid_phone_number");
}

function findEmailError(email: ContactEntry): string | undefined {
  if (email.text === "" || isContactConfirmed(email)) return undefined;
  return text(isEmailAddress(email.text) ? "not_approved" : "invalid_email");
}
