import type { AppUser, UserCity } from "../../../core/session/app_user";
import { type FormErrors, FormHolder } from "../../../core/state/form_holder";
import { todayInCalendarSystem } from "../../../dates/calendar_date_time";
import { compareCalendarDays } from "../../../dates/compare_calendar_dates";
import { text } from "../../../l10n/texts";
import { AccountRepository } from "../account_repository";
import { findLandlineError, findNationalCodeError } from "../parts/number_errors";
import { type BirthdayEntry, birthdayEntryOf, birthdayOfEntry } from "../records/birthday_entry";
import {
  type ContactEntry,
  contactEntryOf,
  isContactConfirmed,
  mobileNumberLength,
} from "../records/contact_entry";
import type { MyProfile } from "../records/my_profile";

interface IdentityForm {
  readonly name: string;
  readonly nationalCode: string;
  readonly mobile: ContactEntry;
  readonly birthday: BirthdayEntry;
  readonly landlinePhone: string;
  readonly city?: UserCity;
  readonly address: string;
  /** A new photo. Without one the one on file stays. */
  readonly officialPhoto?: File;
}

/** The identity data that courses ask for, filled from the service's record. `submit` gives the changed user. */
export class IdentityFormHolder extends FormHolder<IdentityForm, AppUser> {
  readonly #repository = new AccountRepository();
  readonly #gender: MyProfile["gender"];

  constructor(profile: MyProfile) {
    super({
      name: profile.name ?? "",
      nationalCode: profile.nationalCode ?? "",
      mobile: contactEntryOf("phone", profile.phoneNumber),
      birthday: birthdayEntryOf(profile.birthday),
      landlinePhone: profile.landlinePhone ?? "",
      city: profile.city,
      address: profile.address ?? "",
    });
    this.#gender = profile.gender;
  }

  protected override findErrors(form: IdentityForm): FormErrors<IdentityForm> {
    return {
      birthday: findBirthdayError(form.birthday),
      landlinePhone: form.landlinePhone
        ? findLandlineError(form.landlinePhone)
        : text("landline_phone_require_error"),
      name: form.name.trim() ? undefined : text("name_require_error"),
      nationalCode: form.nationalCode
        ? findNationalCodeError(form.nationalCode)
        : text("national_code_require_error"),
      mobile: findMobileError(form.mobile),
      address: form.address.trim() ? undefined : text("address_require_error"),
    };
  }

  protected override send(form: IdentityForm): Promise<AppUser> {
    return this.#repository.editProfile({
      name: form.name.trim(),
      gender: this.#gender,
      nationalCode: form.nationalCode,
      landlinePhone: form.landlinePhone,
      birthday: birthdayOfEntry(form.birthday),
      city: form.city,
      address: form.address.trim(),
      officialPhoto: form.officialPhoto,
    });
  }
}

function findBirthdayError(entry: BirthdayEntry): string | undefined {
  const birthday = birthdayOfEntry(entry);
  if (!birthday) return text("invalid_birthday");
  // A form opens with today where no birthday is known.
  const isPast = compareCalendarDays(birthday, todayInCalendarSystem(birthday.system)) < 0;
  return isPast ? undefined : text("birthday_require_error");
}

function findMobileError(mobile: ContactEntry): string | undefined {
  if (!isContactConfirmed(mobile)) return text("phone_number_need_to_check");
  return mobile.text.length === mobileNumberLength ? undefined : text("invalid_phone_number");
}
