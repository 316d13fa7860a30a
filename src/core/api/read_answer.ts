import type { JsonRecord } from "./json_record";

/**
 * The items of an answer's list. Those for which `read` gives nothing are skipped; an answer without the list counts
 * as a failure.
 */
export function readAnswerList<Item>(
  answer: JsonRecord,
  read: (item: JsonRecord) => Item | undefined,
  key = "data",
): Item[] {
  if (!answer.list(key)) throw new Error(`The answer has no list "${key}"`);
  return answer.records(key, read);
}

/** What an answer's "data" stands for. An answer without it counts as a failure. */
export function readAnswerItem<Item>(answer: JsonRecord, read: (item: JsonRecord) => Item | undefined): Item {
  const item = answer.has("data") ? read(answer.record("data")) : undefined;
  if (item === undefined) throw new Error("The answer lacks what was asked for");
  return item;
}
