import type { JsonRecord } from "../../core/api/json_record";
import { text } from "../../l10n/texts";
import type { Question, QuestionChoice } from "./question";

/** What an exam or a competition asks, with what the user has answered before. */
export interface QuestionsToAnswer {
  readonly questions: readonly Question[];
  /** By the questions' ids. */
  readonly chosen: ReadonlyMap<number, QuestionChoice>;
  /** 0 is no limit. */
  readonly secondsLeft: number;
}

export function readQuestionsToAnswer(
  data: JsonRecord,
  secondsLeft: number | undefined,
): QuestionsToAnswer | undefined {
  if (!data.list("questions") || secondsLeft === undefined) return undefined;
  const records = sortByWeight(data.records("questions", ifIdentified));
  const questions = records.map(readQuestion);
  const chosen = questions.flatMap(({ id, choices }, place) => {
    const answerId = records[place]!.record("userAnswer").integer("id");
    const answer = choices.find((choice) => choice.id === answerId);
    return answer ? [[id, answer] as const] : [];
  });
  return { questions, chosen: new Map(chosen), secondsLeft };
}

/** Only what has an id can be asked and answered. */
export const ifIdentified = (json: JsonRecord): JsonRecord | undefined =>
  json.integer("id") === undefined ? undefined : json;

/** What comes without a weight stands last. */
export function sortByWeight(records: readonly JsonRecord[]): JsonRecord[] {
  const weightOf = (json: JsonRecord) => json.integer("weight") ?? Number.MAX_SAFE_INTEGER;
  return records.toSorted((one, other) => weightOf(one) - weightOf(other));
}

export const readQuestion = (json: JsonRecord, place: number): Question => ({
  id: json.integer("id")!,
  number: place + 1,
  text: json.text("text")?.trim() ?? text("no_translate"),
  score: json.integer("score"),
  choices: sortByWeight(json.records("choices", ifIdentified)).map((choice, choicePlace) => ({
    id: choice.integer("id")!,
    number: choicePlace + 1,
    text: choice.text("text")?.trim() ?? text("no_translate"),
  })),
});
