import type { UserCity } from "../../../core/session/app_user";
import type { CalendarDate } from "../../../dates/calendar_date";

/** What a form changes of the user's data. What is left out stays. */
export interface ProfileEdit {
  readonly name?: string;
  /** 1 for a man, 0 for a woman. */
  readonly gender?: 0 | 1;
  readonly nationalCode?: string;
  readonly landlinePhone?: string;
  readonly address?: string;
  readonly birthday?: CalendarDate;
  readonly city?: UserCity;
  readonly avatar?: File;
  readonly officialPhoto?: File;
}
