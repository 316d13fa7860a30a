import { type CalendarDate, convertDateToCalendarSystem } from "../../dates/calendar_date";
import { convertCalendarDateToDateTime } from "../../dates/calendar_date_time";
import { defaultCalendarForLanguage } from "../../dates/calendar_system";
import { formatCalendarDatePattern } from "../../dates/format_calendar_date";
import { parseCalendarDateText, parseDateTextInDefaultCalendar } from "../../dates/parse_calendar_date";
import { isValidDatePartsInCalendar } from "../../dates/valid_calendar_date";
import type { ApiAnswer } from "../api/api_answer";
import { JsonRecord } from "../api/json_record";

/** The signed-in user. Dates are in the calendar of the app's language. */
export interface AppUser {
  readonly id?: number;
  /** The tokens come with an answer of the service; the stored record has none. */
  readonly token?: string;
  readonly refreshToken?: string;
  readonly refreshTokenLifeTime?: number;
  readonly avatarUrl?: string;
  readonly name?: string;
  readonly username?: string;
  readonly landlinePhone?: string;
  readonly nationalCode?: string;
  readonly phoneNumber?: string;
  readonly email?: string;
  /** 1 for what the service calls true, 0 for false. */
  readonly gender?: 0 | 1;
  readonly createdAt?: CalendarDate;
  readonly city?: UserCity;
  readonly hasPassword: boolean;
  readonly birthday?: CalendarDate;
}

export interface UserCity {
  readonly id: number;
  readonly name: string;
}

/** The user that an answer of the service holds, alone or as the first of a list. What it leaves out stays as known. */
export function readUserAnswer(answer: ApiAnswer, known?: AppUser): AppUser {
  const list = answer.json.list("data");
  const { members } = list ? new JsonRecord(list[0]) : answer.json.record("data");
  const json = new JsonRecord({ ...(known && appUserToServiceJson(known)), ...members });
  const isTrue = json.flag("gender");
  return {
    ...readProfile(json),
    token: json.text("token"),
    refreshToken: json.text("refreshToken"),
    gender: isTrue === undefined ? undefined : isTrue ? 1 : 0,
  };
}

/** Reads what `appUserToJson` wrote. */
export function appUserFromStoredJson(json: JsonRecord): AppUser {
  const gender = json.integer("gender");
  return { ...readProfile(json), gender: gender === 0 || gender === 1 ? gender : undefined };
}

/** The form in which the user is stored. It never holds a token. */
export function appUserToJson(user: AppUser): Record<string, unknown> {
  const birthday = user.birthday && convertDateToCalendarSystem(user.birthday, "Gregorian");
  return {
    username: user.username,
    refreshTokenLifeTime: user.refreshTokenLifeTime,
    avatarUrl: user.avatarUrl,
    name: user.name,
    birthday: birthday && formatCalendarDatePattern(birthday, "yyyy-MM-dd"),
    nationalCode: user.nationalCode,
    landlinePhone: user.landlinePhone,
    phoneNumber: user.phoneNumber,
    email: user.email,
    id: user.id,
    gender: user.gender,
    hasPassword: user.hasPassword,
    createdAt: user.createdAt && convertCalendarDateToDateTime(user.createdAt).toISOString(),
    city_id: user.city?.id,
    city_name: user.city?.name,
  };
}

const appUserToServiceJson = (user: AppUser): object => ({
  ...appUserToJson(user),
  gender: user.gender === undefined ? undefined : user.gender === 1,
});

function readProfile(json: JsonRecord): AppUser {
  const cityId = json.integer("city_id");
  return {
    id: json.integer("id"),
    refreshTokenLifeTime: json.real("refreshTokenLifeTime"),
    avatarUrl: json.address("avatarUrl"),
    name: json.text("name"),
    username: json.text("username"),
    landlinePhone: json.text("landlinePhone"),
    nationalCode: json.text("nationalCode"),
    phoneNumber: json.text("phoneNumber"),
    email: json.text("email"),
    createdAt: parseDateTextInDefaultCalendar(json.text("createdAt") ?? "") ?? undefined,
    city: cityId === undefined ? undefined : { id: cityId, name: json.text("city_name") ?? "" },
    hasPassword: json.flag("hasPassword") ?? false,
    birthday: readBirthday(json.text("birthday")),
  };
}

/** A day, Gregorian when its year can be no other, or else as the calendar of the app's language names it. */
export function readBirthday(text = ""): CalendarDate | undefined {
  const [day = ""] = text.split("T");
  const system = defaultCalendarForLanguage();
  const read = parseCalendarDateText(system, day, "yyyy-MM-dd");
  const date = read && read.year > 1500 ? { ...read, system: "Gregorian" as const } : read;
  if (!date || !isValidDatePartsInCalendar(date.system, date.year, date.month, date.day)) return undefined;
  return convertDateToCalendarSystem(date, system);
}
