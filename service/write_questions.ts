import { Refusal } from "./refusal";
import type { SampleQuestion } from "./samples/questions";

/** A competition or an exam. */
interface Asked {
  readonly id: number;
  readonly questions: readonly SampleQuestion[];
}

/** By this number the app knows that the time to answer has run out. */
export const timeIsUp = 5993;

export interface SentAnswer {
  readonly question_id: number;
  readonly choice_id: number;
}

/** Questions and choices are numbered through. */
const questionId = ({ id }: Asked, place: number) => id * 100 + place + 1;
const choiceId = (question: number, place: number) => question * 10 + place + 1;

/** With the answers of a user: by the places of the questions, the places of the choices. */
export const writeQuestions = (
  asked: Asked,
  answers: ReadonlyMap<number, number>,
  score: number,
  isSolved = false,
) =>
  asked.questions.map(({ text, choices, right }, place) => {
    const id = questionId(asked, place);
    const written = choices.map((choice, weight) => ({
      id: choiceId(id, weight),
      weight: weight + 1,
      text: choice,
      ...(isSolved && { isRight: weight === right }),
    }));
    const answer = written[answers.get(place) ?? -1] ?? null;
    return { id, text, weight: place, score, userAnswer: answer, choices: written };
  });

/** The places of an answer that was sent, and of its question. */
export function findChoice(asked: Asked, { question_id, choice_id }: SentAnswer) {
  const place = question_id - questionId(asked, 0);
  const choice = choice_id - choiceId(question_id, 0);
  if (!asked.questions[place]?.choices[choice]) throw new Refusal(404, "این گزینه پیدا نشد.");
  return { place, choice };
}

export const writeDuration = (seconds: number): string =>
  [seconds / 3600, (seconds / 60) % 60, seconds % 60]
    .map((part) => String(Math.floor(part)).padStart(2, "0"))
    .join(":");
