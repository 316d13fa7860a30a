import type { JsonRecord } from "../../../core/api/json_record";
import { text } from "../../../l10n/texts";

/** A part of a book's index: a category, a season and the like. */
export interface BookPart {
  readonly id: number;
  readonly title: string;
  /** How many parts or texts it holds, where the service tells. */
  readonly count?: number;
}

/** A text as lists show it. */
export interface PrayerListItem {
  readonly id: number;
  readonly title: string;
}

export function readPrayerListItem(json: JsonRecord): PrayerListItem | undefined {
  const id = json.integer("id");
  return id === undefined ? undefined : { id, title: readTitle(json) };
}

/** `countKey` names the count, as each kind of part has a name of its own for it. */
export const readBookPart =
  (countKey: string) =>
  (json: JsonRecord): BookPart | undefined => {
    const item = readPrayerListItem(json);
    return item && { ...item, count: json.integer(countKey) };
  };

export const readTitle = (json: JsonRecord): string =>
  json.text("title") ?? json.text("name") ?? text("no_translate");
