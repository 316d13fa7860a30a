import type { JsonRecord } from "../../../core/api/json_record";
import { type ContentSummary, readContentSummary } from "./content_summary";

/** What the user has bookmarked in one category. */
export interface FavoriteFolder {
  readonly id: number;
  readonly name: string;
  readonly contents: readonly ContentSummary[];
}

export function readFavoriteFolder(json: JsonRecord): FavoriteFolder {
  const category = json.record("category");
  return {
    id: category.integer("id") ?? 0,
    name: category.text("name") ?? "",
    contents: json.records(json.has("contents") ? "contents" : "content", readContentSummary),
  };
}
