import type { JsonRecord } from "../../../core/api/json_record";
import { addDaysToCalendarDate } from "../../../dates/add_to_calendar_date";
import type { CalendarDate } from "../../../dates/calendar_date";
import { serverDateObjectFromJsonOrNull } from "../../../dates/server_date_object";

/** The sin that a programme is about. */
export interface Sin {
  readonly id: number;
  readonly name?: string;
  readonly description?: string;
  /** What is related about the sin. */
  readonly guiltDescription?: string;
}

/** Forty days of keeping away from one sin, as lists show them. */
export interface Programme {
  readonly id: number;
  /** The user has made it for himself. */
  readonly isPrivate: boolean;
  readonly participate: boolean;
  readonly start?: CalendarDate;
  readonly end?: CalendarDate;
  readonly category?: Sin;
}

/** The user's part in a programme. */
interface Participation {
  readonly id: number;
  /** The last one that he gave himself. */
  readonly score: number;
  readonly average: number;
}

export interface ProgrammeDetails extends Programme {
  readonly start: CalendarDate;
  readonly end: CalendarDate;
  readonly participation?: Participation;
  /** The tags of the contents that go with it. */
  readonly tagNames: readonly string[];
}

/** A programme that the user has behind him. */
export interface PastProgramme {
  /** That of his part in it. */
  readonly id: number;
  readonly score?: number;
  readonly categoryName?: string;
  readonly start: CalendarDate;
}

const privateType = 1;

/** The last day of the forty. */
export const endOfProgramme = (start: CalendarDate): CalendarDate => addDaysToCalendarDate(start, 39);

const readDate = (json: JsonRecord, key: string): CalendarDate | undefined =>
  serverDateObjectFromJsonOrNull(json.record(key).value)?.calendarDate;

export function readSin(json: JsonRecord): Sin | undefined {
  const id = json.integer("id");
  if (id === undefined) return undefined;
  return {
    id,
    name: json.text("name"),
    description: json.text("description"),
    guiltDescription: json.text("guiltDescription"),
  };
}

export function readProgramme(json: JsonRecord): Programme | undefined {
  const id = json.integer("id");
  if (id === undefined) return undefined;
  const start = readDate(json, "startObj");
  return {
    id,
    isPrivate: json.integer("type") === privateType,
    participate: json.flag("participate") ?? false,
    start,
    end: start && endOfProgramme(start),
    category: readSin(json.record("category")),
  };
}

export function readProgrammeDetails(json: JsonRecord): ProgrammeDetails | undefined {
  const summary = readProgramme(json);
  const end = readDate(json, "endDateObj");
  if (!summary?.start || !end) return undefined;
  const own = json.record("userLeaveSin");
  const id = own.integer("id");
  return {
    ...summary,
    start: summary.start,
    end,
    participation:
      id === undefined
        ? undefined
        : { id, score: own.integer("score") ?? 0, average: own.real("average") ?? 0 },
    tagNames: json.records("categoryTag", (link) => link.record("tag").text("name")),
  };
}

export function readPastProgramme(json: JsonRecord): PastProgramme | undefined {
  const id = json.integer("id");
  const start = readDate(json, "startObj");
  if (id === undefined || !start) return undefined;
  const score = json.real("score");
  return {
    id,
    score: score === undefined ? undefined : Math.trunc(score),
    categoryName: json.record("category").text("name"),
    start,
  };
}
