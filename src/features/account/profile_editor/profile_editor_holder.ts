import type { FormErrors } from "../../../core/state/form_holder";
import { convertDateToCalendarSystem } from "../../../dates/calendar_date";
import { type DateEntry, dateOfEntry } from "../../../dates/date_entry";
import { text } from "../../../l10n/texts";
import { type ProfileEntries, ProfileFormHolder } from "../profile_form/profile_form_holder";
import { isEmailAddress } from "../records/contact";
import { type ContactEntry, isContactConfirmed, mobileNumberLength } from "../records/contact_entry";

/** The user's profile in the editor, where all but the birthday may be left out. */
export class ProfileEditorHolder extends ProfileFormHolder {
  protected override findErrors(form: ProfileEntries): FormErrors<ProfileEntries> {
    return {
      ...super.findErrors(form),
      birthday: findBirthdayError(form.birthday),
      mobile: findMobileError(form.mobile),
      email: findEmailError(form.email),
    };
  }
}

function findBirthdayError(entry: DateEntry): string | undefined {
  const birthday = dateOfEntry(entry);
  const year = birthday && convertDateToCalendarSystem(birthday, "Shamsi").year;
  return year && year >= 1300 && year <= 1399 ? undefined : text("invalid_birthday");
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
