import type { AppUser, UserCity } from "../../../core/session/app_user";
import { type FormErrors, FormHolder } from "../../../core/state/form_holder";
import { convertDateToCalendarSystem } from "../../../dates/calendar_date";
import { todayInUserCalendar } from "../../../dates/calendar_date_time";
import { defaultCalendarForLanguage } from "../../../dates/calendar_system";
import { type DateEntry, dateEntryOf, dateOfEntry } from "../../../dates/date_entry";
import { text } from "../../../l10n/texts";
import { AccountRepository } from "../account_repository";
import { type ContactEntry, contactEntryOf } from "../records/contact_entry";
import type { MyProfile } from "../records/my_profile";

/** What can be entered of the user's data. Each form shows a part of it. */
export interface ProfileEntries {
  readonly name: string;
  readonly nationalCode: string;
  readonly mobile: ContactEntry;
  readonly landlinePhone: string;
  readonly gender?: 0 | 1;
  readonly birthday: DateEntry;
  readonly city?: UserCity;
  readonly email: ContactEntry;
  readonly address: string;
  /** New pictures. Without them the user's own stay. */
  readonly avatar?: File;
  readonly officialPhoto?: File;
}

/** A form of the user's data. `submit` gives the changed user. */
export class ProfileFormHolder extends FormHolder<ProfileEntries, AppUser> {
  readonly #repository = new AccountRepository();
  readonly #known: MyProfile;

  constructor(profile: MyProfile) {
    super({
      name: profile.name ?? "",
      nationalCode: profile.nationalCode ?? "",
      mobile: contactEntryOf("phone", profile.phoneNumber),
      landlinePhone: profile.landlinePhone ?? "",
      gender: profile.gender,
      birthday: dateEntryOf(
        convertDateToCalendarSystem(profile.birthday ?? todayInUserCalendar(), defaultCalendarForLanguage()),
      ),
      city: profile.city,
      email: contactEntryOf("email", profile.email),
      address: profile.address ?? "",
    });
    this.#known = profile;
  }

  /** What no form takes; an empty entry may be left out here. */
  protected override findErrors({ nationalCode, landlinePhone }: ProfileEntries): FormErrors<ProfileEntries> {
    return {
      nationalCode: [0, 10].includes(nationalCode.length) ? undefined : text("invalid_national_code"),
      landlinePhone: [0, 11].includes(landlinePhone.length) ? undefined : text("invalid_landline_phone"),
    };
  }

  /** A new number or address is the user's already once it is confirmed, so neither is sent. */
  protected override send(form: ProfileEntries): Promise<AppUser> {
    return this.#repository.editProfile({
      name: this.#textToSend(form, "name"),
      nationalCode: this.#textToSend(form, "nationalCode"),
      landlinePhone: this.#textToSend(form, "landlinePhone"),
      gender: form.gender,
      birthday: dateOfEntry(form.birthday),
      city: form.city,
      address: this.#textToSend(form, "address"),
      avatar: form.avatar,
      officialPhoto: form.officialPhoto,
    });
  }

  /** An empty text takes away what was there; where nothing was, none is sent. */
  #textToSend(
    form: ProfileEntries,
    entry: "name" | "nationalCode" | "landlinePhone" | "address",
  ): string | undefined {
    return form[entry].trim() || (this.#known[entry] ? "" : undefined);
  }
}
