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

/** What the object in an answer's "data" stands for. An answer without one counts as a failure. */
export function readAnswerItem<Item>(answer: JsonRecord, read: (item: JsonRecord) => Item | undefined): Item {
  const data = answer.record("data");
  const item = data.isObject ? read(data) : undefined;
  if (item === undefined) throw new Error("The answer lacks what was asked for");
  return item;
}
