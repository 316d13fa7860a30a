import type { JsonRecord } from "../../../core/api/json_record";
import { text } from "../../../l10n/texts";

/** A folder of contents, and of further ones. */
export interface ContentCategory {
  readonly id: number;
  readonly name: string;
  /** Put forward by the editors. */
  readonly isChosen: boolean;
  readonly children: readonly ContentCategory[];
}

export function readContentCategory(json: JsonRecord): ContentCategory | undefined {
  const id = json.integer("id");
  if (id === undefined) return undefined;
  return {
    id,
    name: json.text("name") ?? text("no_translate"),
    isChosen: json.flag("isChosen") ?? false,
    children: json.records("child", readContentCategory),
  };
}
