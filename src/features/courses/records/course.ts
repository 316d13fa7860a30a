import type { JsonRecord } from "../../../core/api/json_record";
import { serverMomentFromJsonOrNull } from "../../../dates/server_date_object";
import { text } from "../../../l10n/texts";

/** As the service counts them. "Offline" is a course whose lessons lie ready, "online" one at set hours. */
const courseModes = ["inPerson", "offline", "online"] as const;
export type CourseMode = (typeof courseModes)[number];

/** Advanced courses are for those who have taken a basic one. */
export type CourseLevel = "basic" | "advanced";

export interface CourseSummary {
  readonly id: number;
  readonly name: string;
  readonly subtitle?: string;
  readonly level: CourseLevel;
}

/** Where and when a course is held in person. */
export interface CourseCity {
  readonly id: number;
  readonly cityId: number;
  readonly name: string;
  readonly address?: string;
  readonly time?: string;
  /** Where that is on a map. */
  readonly place?: { readonly latitude: number; readonly longitude: number };
}

export interface CourseTopic {
  readonly id: number;
  readonly title: string;
  readonly description?: string;
  readonly weight: number;
}

export interface CourseSession {
  readonly id: number;
  readonly title: string;
  readonly topics: readonly CourseTopic[];
}

export interface CourseDetails extends CourseSummary {
  readonly mode: CourseMode;
  readonly description?: string;
  /** The address of a video. */
  readonly teaser?: string;
  /** In rials; 0 for a free course. */
  readonly cost: number;
  /** In rials, where there is a book. */
  readonly bookCost?: number;
  readonly isShared: boolean;
  readonly cities: readonly CourseCity[];
  readonly sessions: readonly CourseSession[];
}

/** The course that the user takes part in. */
export interface MyCourse {
  readonly id: number;
  readonly name: string;
  readonly subtitle?: string;
  readonly mode: CourseMode;
  readonly totalSessions: number;
  readonly heldSessions: number;
  readonly nextSession?: Date;
}

export const courseModeLabel = (mode: CourseMode): string => text(mode === "inPerson" ? "in_person" : mode);

export function readCourseSummary(json: JsonRecord): CourseSummary | undefined {
  const id = json.integer("id");
  const name = json.text("name");
  if (id === undefined || name === undefined) return undefined;
  const level = json.integer("level") === 1 ? "basic" : "advanced";
  return { id, name, subtitle: json.text("subTitle"), level };
}

export function readCourseDetails(json: JsonRecord): CourseDetails | undefined {
  const summary = readCourseSummary(json);
  const mode = courseModes[json.integer("type") ?? -1];
  if (!summary || !mode) return undefined;
  return {
    ...summary,
    mode,
    description: json.text("description"),
    teaser: json.address("teaser"),
    cost: json.integer("cost") ?? 0,
    bookCost: json.integer("bookCost"),
    isShared: !!json.text("shareLink"),
    cities: json.records("cities", readCity),
    sessions: json.records("sessions", readSession),
  };
}

export function readMyCourse(json: JsonRecord): MyCourse | undefined {
  const id = json.integer("id");
  const name = json.text("name");
  const mode = courseModes[json.integer("type") ?? 0];
  if (id === undefined || name === undefined || !mode) return undefined;
  return {
    id,
    name,
    subtitle: json.text("subTitle"),
    mode,
    totalSessions: json.integer("TotalSessions") ?? 0,
    heldSessions: json.integer("heldSessions") ?? 0,
    nextSession: serverMomentFromJsonOrNull(json.record("nextSessionDateObj").value)?.dateTime,
  };
}

export function readCity(json: JsonRecord): CourseCity | undefined {
  const id = json.integer("id");
  const cityId = json.integer("city_id");
  if (id === undefined || cityId === undefined) return undefined;
  const latitude = json.real("inPersonLat");
  const longitude = json.real("inPersonLong");
  return {
    id,
    cityId,
    name: json.text("cityName") ?? "",
    address: json.text("inPersonAddress"),
    time: json.text("inPersonTime"),
    place: latitude === undefined || longitude === undefined ? undefined : { latitude, longitude },
  };
}

function readSession(json: JsonRecord): CourseSession | undefined {
  const id = json.integer("id");
  if (id === undefined) return undefined;
  const topics = json.records("sessionIndexes", readTopic).sort((one, other) => one.weight - other.weight);
  return { id, title: json.text("title") ?? "", topics };
}

export function readTopic(json: JsonRecord): CourseTopic | undefined {
  const id = json.integer("id");
  if (id === undefined) return undefined;
  const title = json.text("title") ?? text("no_translate");
  return { id, title, description: json.text("description"), weight: json.integer("weight") ?? 0 };
}
