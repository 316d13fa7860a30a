import { QuestionRun } from "../../../ui/questions/question_run";
import { CompetitionRepository } from "../competition_repository";

/** A competition that the user plays. */
export class CompetitionPlay extends QuestionRun<void> {
  constructor(id: number) {
    const repository = new CompetitionRepository();
    super({
      start: (signal) => repository.readQuestions(id, signal),
      sendAnswer: (question, choice) => repository.sendAnswer(question, choice.id),
      finish: () => repository.finish(id),
    });
  }
}
