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
  const read = data.records("questions", (json) => {
    const question = readQuestion(json, readChoice);
    const answerId = json.record("userAnswer").integer("id");
    return question && { question, answer: question.choices.find(({ id }) => id === answerId) };
  });
  return {
    questions: inOrder(read.map(({ question }) => question)),
    chosen: new Map(read.flatMap(({ question, answer }) => (answer ? [[question.id, answer]] : []))),
    secondsLeft,
  };
}

export function readQuestion<Choice extends QuestionChoice>(
  json: JsonRecord,
  read: (json: JsonRecord) => Choice | undefined,
) {
  const id = json.integer("id");
  if (id === undefined) return undefined;
  return {
    id,
    number: json.integer("weight") ?? 0,
    text: json.text("text") ?? text("no_translate"),
    score: json.integer("score"),
    choices: inOrder(json.records("choices", read)),
  };
}

export function readChoice(json: JsonRecord): QuestionChoice | undefined {
  const id = json.integer("id");
  if (id === undefined) return undefined;
  return { id, number: json.integer("weight") ?? 0, text: json.text("text") ?? text("no_translate") };
}

/** What comes without a number gets that of its place. */
export const inOrder = <Item extends { readonly number: number }>(items: readonly Item[]): Item[] =>
  items
    .toSorted((item, other) => item.number - other.number)
    .map((item, place) => ({ ...item, number: item.number || place + 1 }));
