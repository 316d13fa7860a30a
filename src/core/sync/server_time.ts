import { serverDateObjectFromJsonOrNull } from "../../dates/server_date_object";
import type { JsonRecord } from "../api/json_record";

/** A moment as the clocks here show it, without a zone: "2027-01-02T08:00:00.000". */
export function writeLocalTime(time: unknown): string | null {
  if (typeof time !== "number") return null;
  const date = new Date(time);
  return new Date(time - date.getTimezoneOffset() * 60_000).toISOString().slice(0, -1);
}

export const readServerTime = (item: JsonRecord, key: string): number | null =>
  serverDateObjectFromJsonOrNull(item.record(key).value)?.dateTime.getTime() ?? null;
