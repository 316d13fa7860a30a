import type { JsonRecord } from "../../../core/api/json_record";
import { localizedMapValue } from "../../../l10n/localized_map_value";
import { text } from "../../../l10n/texts";

export interface IdeaTopic {
  readonly id: number;
  readonly name: string;
  readonly ideaCount?: number;
}

/** What a user proposes to the others. */
export interface Idea {
  readonly id: number;
  readonly title: string;
  readonly description?: string;
  readonly category?: string;
  readonly creator?: { readonly name: string; readonly avatar?: string };
  /** 0 when it was refused, 1 when everybody may read it, 2 while it waits. */
  readonly status?: number;
  /** The address of the file that belongs to it. */
  readonly path?: string;
}

/** An idea as the service sends it, in the language that was asked for. */
export function readIdea(json: JsonRecord): Idea | undefined {
  const id = json.integer("id");
  const creator = json.record("creator");
  return id === undefined
    ? undefined
    : {
        id,
        title: json.text("title") ?? text("no_translate"),
        description: json.filledText("description"),
        category: json.record("category").filledText("name"),
        creator: readCreator(creator),
        status: json.integer("status"),
        path: json.address("path"),
      };
}

/** An idea as the phone keeps it, in all languages. */
export function readStoredIdea(row: JsonRecord): Idea {
  const localized = (key: string) => localizedMapValue(row.members, key) || undefined;
  return {
    id: row.integer("id")!,
    title: localized("title") ?? text("no_translate"),
    description: localized("description"),
    category: localized("categoryName"),
    creator: row.has("user_id") ? readCreator(row) : undefined,
    status: row.integer("status"),
    path: row.address("path"),
  };
}

const readCreator = (json: JsonRecord): Idea["creator"] => {
  const name = json.filledText("name") ?? json.filledText("userName");
  return name === undefined ? undefined : { name, avatar: json.address("avatar") };
};
