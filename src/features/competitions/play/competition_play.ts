import { ApiError } from "../../../core/api/api_error";
import { QuestionRun, timeIsUp } from "../../../ui/questions/question_run";
import { CompetitionRepository } from "../competition_repository";

/** A competition that the user plays. */
export class CompetitionPlay extends QuestionRun<void> {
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
      sendAnswer: async (question, choice, shouldHold) => {
        const send = () => repository.sendAnswer(question, choice.id);
        // The service takes back what it gets twice, also when the word that it had it was lost.
        return (await send()) === shouldHold ? shouldHold : send();
      },
      finish: () => repository.finish(id),
    });
  }
}
