import type { JsonRecord } from "../../../core/api/json_record";
import { ageTextFromJson } from "../../../dates/server_date_object";
import { type Idea, readIdea } from "./idea";

/** An idea that the user has sent, with what became of it. */
export interface OwnIdea extends Idea {
  readonly categoryId?: number;
  readonly point: number;
  /** How long ago it was sent, in words. */
  readonly age?: string;
  /** What those who check the ideas say to it. */
  readonly remark?: string;
}

export function readOwnIdea(json: JsonRecord): OwnIdea | undefined {
  const idea = readIdea(json);
  return (
    idea && {
      ...idea,
      categoryId: json.record("category").integer("id"),
      point: json.integer("point") ?? 0,
      age: ageTextFromJson(json.record("createAtObj").value),
      remark: json.filledText("operatorDes"),
    }
  );
}
