import type { JsonRecord } from "../../../core/api/json_record";
import { parseDurationText } from "../../../dates/parse_duration_text";
import { text } from "../../../l10n/texts";
import type { Question, QuestionChoice } from "../../../ui/questions/question";

/** The questions to play, with what the user has answered before. */
export interface CompetitionQuestions {
  readonly questions: readonly Question[];
  /** By the questions' ids. */
  readonly chosen: ReadonlyMap<number, QuestionChoice>;
  /** 0 is no limit. */
  readonly secondsLeft: number;
}

interface SolvedChoice extends QuestionChoice {
  readonly isRight: boolean;
}

/** A question after the end, with its solution. */
export interface SolvedQuestion extends Question {
  readonly choices: readonly SolvedChoice[];
  readonly rightChoice?: SolvedChoice;
  readonly userAnswer?: SolvedChoice;
}

export function readCompetitionQuestions(data: JsonRecord): CompetitionQuestions | undefined {
  const secondsLeft = parseDurationText(data.text("endTime") ?? "0");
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

export const readSolvedQuestions = (answer: JsonRecord): readonly SolvedQuestion[] | undefined =>
  answer.list("data") &&
  inOrder(
    answer.records("data", (json) => {
      const question = readQuestion(json, readSolvedChoice);
      if (!question) return undefined;
      const rightChoice = json.records("choices", readSolvedChoice).findLast(({ isRight }) => isRight);
      return { ...question, rightChoice, userAnswer: readSolvedChoice(json.record("userAnswer")) };
    }),
  );

function readQuestion<Choice extends QuestionChoice>(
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

function readChoice(json: JsonRecord): QuestionChoice | undefined {
  const id = json.integer("id");
  if (id === undefined) return undefined;
  return { id, number: json.integer("weight") ?? 0, text: json.text("text") ?? text("no_translate") };
}

function readSolvedChoice(json: JsonRecord): SolvedChoice | undefined {
  const choice = readChoice(json);
  return choice && { ...choice, isRight: json.flag("isRight") ?? false };
}

/** What comes without a number gets that of its place. */
const inOrder = <Item extends { readonly number: number }>(items: readonly Item[]): Item[] =>
  items
    .toSorted((item, other) => item.number - other.number)
    .map((item, place) => ({ ...item, number: item.number || place + 1 }));
