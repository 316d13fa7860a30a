import type { JsonRecord } from "../../../core/api/json_record";
import { readAnswerList } from "../../../core/api/read_answer";
import type { Question, QuestionChoice } from "../../../ui/questions/question";
import { ifIdentified, readQuestion, sortByWeight } from "../../../ui/questions/read_questions";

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
  sortByWeight(readAnswerList(answer, ifIdentified)).map((json, place) => {
    const question = readQuestion(json, place);
    const rightIds = json.records("choices", (choice) =>
      choice.flag("isRight") ? choice.integer("id") : undefined,
    );
    const choices = question.choices.map((choice) => ({ ...choice, isRight: rightIds.includes(choice.id) }));
    const find = (wanted?: number) => choices.find(({ id }) => id === wanted);
    const userAnswer = find(json.record("userAnswer").integer("id"));
    return { ...question, choices, rightChoice: find(rightIds.at(-1)), userAnswer };
  });
