import type { JsonRecord } from "../../../core/api/json_record";
import { readAnswerList } from "../../../core/api/read_answer";
import type { Question, QuestionChoice } from "../../../ui/questions/question";
import { inOrder, readChoice, readQuestion } from "../../../ui/questions/read_questions";

interface SolvedChoice extends QuestionChoice {
  readonly isRight: boolean;
}

/** A question after the end, with its solution. */
export interface SolvedQuestion extends Question {
  readonly choices: readonly SolvedChoice[];
  readonly rightChoice?: SolvedChoice;
  readonly userAnswer?: SolvedChoice;
}

export const readSolvedQuestions = (answer: JsonRecord): readonly SolvedQuestion[] =>
  inOrder(
    readAnswerList(answer, (json) => {
      const question = readQuestion(json, readSolvedChoice);
      if (!question) return undefined;
      const rightChoice = json.records("choices", readSolvedChoice).findLast(({ isRight }) => isRight);
      return { ...question, rightChoice, userAnswer: readSolvedChoice(json.record("userAnswer")) };
    }),
  );

function readSolvedChoice(json: JsonRecord): SolvedChoice | undefined {
  const choice = readChoice(json);
  return choice && { ...choice, isRight: json.flag("isRight") ?? false };
}
