import { JsonRecord } from "../../../core/api/json_record";
import { text } from "../../../l10n/first_texts";
import { type ContentKind, readContentKind } from "./content_kind";

/** A content as lists show it. */
export interface ContentSummary {
  readonly id: number;
  readonly title: string;
  /** The address of a picture. */
  readonly image?: string;
  readonly kind?: ContentKind;
}

export function readContentSummary(json: JsonRecord): ContentSummary | undefined {
  const id = json.integer("id");
  if (id === undefined) return undefined;
  return {
    id,
    title: json.text("title") ?? text("no_translate"),
    image: json.address("thumbnail") ?? json.address("coverImage"),
    kind: readContentKind(json),
  };
}

export const readContentList = (answer: JsonRecord): ContentSummary[] =>
  new JsonRecord({ contents: findContentList(answer) }).records("contents", readContentSummary);

/** What a list's answer holds, under one of two names. */
export function findContentList(answer: JsonRecord): readonly unknown[] {
  if (!answer.has("data")) throw new Error("The answer has no contents");
  const data = answer.record("data");
  return data.list("contents") ?? data.list("content") ?? [];
}
