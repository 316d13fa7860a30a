import { ApiError, isPassingFailure } from "../../../core/api/api_error";
import type { SendAnswer } from "../../../ui/questions/answers_holder";
import { QuestionRun, timeIsUp } from "../../../ui/questions/question_run";
import type { QuestionsToAnswer } from "../../../ui/questions/read_questions";
import { CompetitionRepository } from "../competition_repository";

/**
 * Sends answers to a competition. The service takes back what it gets twice, so what may have arrived is looked for
 * first: on a bad line, the second try could take it back and the third get lost.
 */
export function answerCompetition(id: number): SendAnswer {
  const repository = new CompetitionRepository();
  let reading: Promise<QuestionsToAnswer | undefined> | undefined;
  /** One look serves all that go out again together. */
  const readAgain = () => {
    reading ??= repository
      .readQuestions(id)
      // When the time is up it shows none any more, but may still take an answer.
      .catch((error) => {
        if (isPassingFailure(error)) throw error;
        return undefined;
      })
      .finally(() => {
        reading = undefined;
      });
    return reading;
  };
  return async (question, choice, shouldHold, mayHaveArrived) => {
    const found = mayHaveArrived ? await readAgain() : undefined;
    if (found && (found.chosen.get(question)?.id === choice.id) === shouldHold) return shouldHold;
    const send = () => repository.sendAnswer(question, choice.id);
    // It may have got it from another window or phone.
    return (await send()) === shouldHold ? shouldHold : send();
  };
}

/** A competition that the user plays. Its end tells how many answers may not have arrived. */
export class CompetitionPlay extends QuestionRun<number> {
  /** `onTimeUp` is told when the time ran out while he was away: then only the end is left. */
  constructor(id: number, onTimeUp?: () => void) {
    const repository = new CompetitionRepository();
    super(`competition ${id}`, {
      start: async (signal) => {
        try {
          return await repository.readQuestions(id, signal);
        } catch (error) {
          if (error instanceof ApiError && error.id === timeIsUp) onTimeUp?.();
          throw error;
        }
      },
      sendAnswer: answerCompetition(id),
      finish: async (waiting) => {
        await repository.finish(id);
        return waiting;
      },
    });
  }
}
