import type { JsonRecord } from "./json_record";

/** The items of an answer whose "data" is a list. Those for which `read` gives nothing are skipped. */
export function readAnswerList<Item>(
  answer: JsonRecord,
  read: (item: JsonRecord) => Item | undefined,
): Item[] {
  if (!answer.list("data")) throw new Error("The answer has no list");
  return answer.records("data", read);
}

/** What an answer's "data" stands for. An answer without it counts as a failure. */
export function readAnswerItem<Item>(answer: JsonRecord, read: (item: JsonRecord) => Item | undefined): Item {
  const item = read(answer.record("data"));
  if (item === undefined) throw new Error("The answer lacks what was asked for");
  return item;
}
