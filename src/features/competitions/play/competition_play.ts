import { ApiError } from "../../../core/api/api_error";
import { QuestionRun, timeIsUp } from "../../../ui/questions/question_run";
import { CompetitionRepository } from "../competition_repository";

/** A competition that the user plays. */
export class CompetitionPlay extends QuestionRun<void> {
  /** `onTimeUp` is told when the time ran out while he was away: then only the end is left. */
  constructor(id: number, onTimeUp?: () => void) {
    const repository = new CompetitionRepository();
    super({
      start: async (signal) => {
        try {
          return await repository.readQuestions(id, signal);
        } catch (error) {
          if (error instanceof ApiError && error.id === timeIsUp) onTimeUp?.();
          throw error;
        }
      },
      sendAnswer: (question, { id }, shouldHold) => repository.sendAnswer(question, id, shouldHold),
      finish: () => repository.finish(id),
    });
  }

  /** How many answers may not have arrived. Nobody knows it when the time ran out while the user was away. */
  get lostAnswers(): number | undefined {
    return this.state.status === "success" ? this.state.data.answers.state.failed.size : undefined;
  }
}
