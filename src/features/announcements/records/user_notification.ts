import type { JsonRecord } from "../../../core/api/json_record";
import type { CalendarDate } from "../../../dates/calendar_date";
import { pastDateFromJson } from "../../../dates/server_date_object";

/** A message in the user's inbox. */
export interface UserNotification {
  readonly id: string;
  readonly title?: string;
  readonly message?: string;
  readonly createdAt?: CalendarDate;
  /** The feature that it is about, under the service's name for it. */
  readonly projectName?: string;
  /** What it is about within that feature. */
  readonly node?: number;
}

export function readUserNotification(json: JsonRecord): UserNotification | undefined {
  const id = json.text("id");
  if (id === undefined) return undefined;
  return {
    id,
    title: json.text("title"),
    message: json.text("message"),
    createdAt: pastDateFromJson(json.record("createdAtObj").value),
    projectName: json.text("projectName"),
    node: json.integer("node"),
  };
}
