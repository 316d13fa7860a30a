import type { FormErrors } from "../../../core/state/form_holder";
import { todayInCalendarSystem } from "../../../dates/calendar_date_time";
import { compareCalendarDays } from "../../../dates/compare_calendar_dates";
import { type DateEntry, dateOfEntry } from "../../../dates/date_entry";
import { type TextKey, text } from "../../../l10n/texts";
import { type ProfileEntries, ProfileFormHolder } from "../profile_form/profile_form_holder";
import { type ContactEntry, findContactError, isContactConfirmed } from "../records/contact_entry";
import type { MyProfile } from "../records/my_profile";

/** The identity data that courses ask for, all of them. */
export class IdentityFormHolder extends ProfileFormHolder {
  constructor(profile: MyProfile) {
    super("identity", profile);
  }

  protected override findErrors(form: ProfileEntries): FormErrors<ProfileEntries> {
    const { nationalCode, landlinePhone } = super.findErrors(form);
    return {
      birthday: findBirthdayError(form.birthday),
      landlinePhone: landlinePhone ?? findMissing(form.landlinePhone, "landline_phone_require_error"),
      name: findMissing(form.name, "name_require_error"),
      nationalCode: nationalCode ?? findMissing(form.nationalCode, "national_code_require_error"),
      mobile: findMobileError(form.mobile),
      address: findMissing(form.address, "address_require_error"),
    };
  }
}

const findMissing = (entry: string, error: TextKey): string | undefined =>
  entry.trim() === "" ? text(error) : undefined;

function findBirthdayError(entry: DateEntry): string | undefined {
  const birthday = dateOfEntry(entry);
  if (!birthday) return text("invalid_birthday");
  // A form opens with today where no birthday is known.
  const isPast = compareCalendarDays(birthday, todayInCalendarSystem(birthday.system)) < 0;
  return isPast ? undefined : text("birthday_require_error");
}

function findMobileError(mobile: ContactEntry): string | undefined {
  if (!isContactConfirmed(mobile)) return text("phone_number_need_to_check");
  return findContactError(mobile);
}
