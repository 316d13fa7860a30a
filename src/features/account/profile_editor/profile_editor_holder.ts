import type { AppUser } from "../../../core/session/app_user";
import type { FormErrors } from "../../../core/state/form_holder";
import { convertDateToCalendarSystem } from "../../../dates/calendar_date";
import { todayInCalendarSystem } from "../../../dates/calendar_date_time";
import { compareCalendarDays } from "../../../dates/compare_calendar_dates";
import { type DateEntry, dateOfEntry } from "../../../dates/date_entry";
import { type TextKey, text } from "../../../l10n/texts";
import { type ProfileEntries, ProfileFormHolder } from "../profile_form/profile_form_holder";
import { type ContactEntry, findContactError, isContactConfirmed } from "../records/contact_entry";

/** The user's profile in the editor, where all but the birthday may be left out. */
export class ProfileEditorHolder extends ProfileFormHolder {
  constructor(user: AppUser) {
    super("profile", user);
  }

  protected override findErrors(form: ProfileEntries): FormErrors<ProfileEntries> {
    return {
      ...super.findErrors(form),
      birthday: findBirthdayError(form.birthday),
      mobile: findNewContactError(form.mobile, "phone_number_need_to_check"),
      email: findNewContactError(form.email, "not_approved"),
    };
  }
}

function findBirthdayError(entry: DateEntry): string | undefined {
  const birthday = dateOfEntry(entry);
  // The form opens with today where no birthday is known.
  if (birthday && compareCalendarDays(birthday, todayInCalendarSystem(birthday.system)) === 0)
    return text("birthday_require_error");
  const year = birthday && convertDateToCalendarSystem(birthday, "Shamsi").year;
  return year && year >= 1300 && year <= 1399 ? undefined : text("invalid_birthday");
}

function findNewContactError(entry: ContactEntry, unconfirmed: TextKey): string | undefined {
  if (entry.text === "" || isContactConfirmed(entry)) return undefined;
  return findContactError(entry) ?? text(unconfirmed);
}
