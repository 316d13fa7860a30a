import type { AppUser, UserCity } from "../../../core/session/app_user";
import { DraftedFormHolder } from "../../../core/state/drafted_form_holder";
import type { FormErrors } from "../../../core/state/form_holder";
import { convertDateToCalendarSystem } from "../../../dates/calendar_date";
import { todayInUserCalendar } from "../../../dates/calendar_date_time";
import { defaultCalendarForLanguage } from "../../../dates/calendar_system";
import { type DateEntry, dateEntryOf, dateOfEntry } from "../../../dates/date_entry";
import { text } from "../../../l10n/texts";
import { AccountRepository } from "../account_repository";
import { cleanLandline } from "../records/contact";
import { type ContactEntry, contactEntryOf, isContactConfirmed } from "../records/contact_entry";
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

const entriesOf = (profile: MyProfile): ProfileEntries => ({
  name: profile.name ?? "",
  nationalCode: profile.nationalCode ?? "",
  mobile: contactEntryOf("phone", profile.phoneNumber),
  landlinePhone: cleanLandline(profile.landlinePhone ?? ""),
  gender: profile.gender,
  birthday: dateEntryOf(
    convertDateToCalendarSystem(profile.birthday ?? todayInUserCalendar(), defaultCalendarForLanguage()),
  ),
  city: profile.city,
  email: contactEntryOf("email", profile.email),
  address: profile.address ?? "",
  avatar: undefined,
  officialPhoto: undefined,
});

/** A form of the user's data. `submit` gives the changed user. */
export abstract class ProfileFormHolder extends DraftedFormHolder<ProfileEntries, AppUser> {
  readonly #repository = new AccountRepository();

  constructor(draft: "profile" | "identity", profile: MyProfile) {
    super(draft, entriesOf(profile));
    const { form } = this.state;
    const { mobile, email } = this.untouched;
    // Which ones are the user's may have changed since they were written.
    this.emit({
      ...this.state,
      form: {
        ...form,
        mobile: { ...form.mobile, confirmed: mobile.confirmed },
        email: { ...form.email, confirmed: email.confirmed },
      },
    });
  }

  override change(entries: Partial<ProfileEntries>): void {
    // A new number or address is the user's already once it is confirmed.
    const { mobile, email } = { ...this.state.form, ...entries };
    if (isContactConfirmed(mobile)) this.untouched = { ...this.untouched, mobile };
    if (isContactConfirmed(email)) this.untouched = { ...this.untouched, email };
    super.change(entries);
  }

  /** The rest may be changed on another phone before the user is back. */
  protected override draftOf(form: ProfileEntries): Partial<ProfileEntries> {
    return this.changesIn(form);
  }

  protected override untouchedAfter(sent: ProfileEntries): ProfileEntries {
    return sent;
  }

  /** What no form takes; an empty entry may be left out here. */
  protected override findErrors({ nationalCode, landlinePhone }: ProfileEntries): FormErrors<ProfileEntries> {
    return {
      nationalCode: [0, 10].includes(nationalCode.length) ? undefined : text("invalid_national_code"),
      landlinePhone: [0, 11].includes(landlinePhone.length) ? undefined : text("invalid_landline_phone"),
    };
  }

  /** Only what the user has changed here: the rest he may have changed on another phone. */
  protected override send(form: ProfileEntries): Promise<AppUser> {
    const changes = this.changesIn(form);
    return this.#repository.editProfile({
      name: changes.name?.trim(),
      nationalCode: changes.nationalCode,
      landlinePhone: changes.landlinePhone,
      gender: changes.gender,
      birthday: changes.birthday && dateOfEntry(changes.birthday),
      city: changes.city,
      address: changes.address?.trim(),
      avatar: changes.avatar,
      officialPhoto: changes.officialPhoto,
    });
  }

  /** Who goes back leaves what he has written. It outlives only the end of the page, which closes nothing. */
  override close(): void {
    if (this.state.submission.status !== "loading") this.reset();
    super.close();
  }
}
