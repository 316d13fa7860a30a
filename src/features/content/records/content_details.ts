import type { JsonRecord } from "../../../core/api/json_record";
import { text } from "../../../l10n/texts";
import { type ContentBlock, readContentBlock } from "./content_block";
import { type ContentKind, readContentKind } from "./content_kind";

/** A content, or a word of the dictionary, with all that its page shows. */
export interface ContentDetails {
  readonly id?: number;
  readonly title: string;
  /** The address of a picture. */
  readonly coverImage?: string;
  readonly kind?: ContentKind;
  /** The names of its categories. */
  readonly categories: readonly string[];
  readonly blocks: readonly ContentBlock[];
}

export function readContentDetails(json: JsonRecord): ContentDetails {
  return {
    id: json.integer("id"),
    title: json.text("title") ?? text("no_translate"),
    coverImage: json.address("coverImage"),
    kind: readContentKind(json),
    categories: json.records("category", (category) => category.text("name") ?? text("without_category")),
    blocks: json.records("items", readContentBlock),
  };
}
