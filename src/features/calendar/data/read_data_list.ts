import type { ApiAnswer } from "../../../core/api/api_answer";
import type { JsonRecord } from "../../../core/api/json_record";

/** The objects of a list that takes the place of stored rows. An answer without a list must not empty them. */
export function readDataList({ json }: ApiAnswer): JsonRecord[] {
  if (!json.list("data")) throw new Error("The answer has no list");
  return json.records("data", (record) => record);
}
