import { QuestionRun } from "../../../ui/questions/question_run";
import { CompetitionRepository } from "../competition_repository";

/** A competition that the user plays. */
export class CompetitionPlay extends QuestionRun<void> {
  constructor(id: number) {
    const repository = new CompetitionRepository();
    super({
      start: (signal) => repository.readQuestions(id, signal),
      sendAnswer: async (question, choice, shouldHold) => {
        const send = () => repository.sendAnswer(question, choice.id);
        // The service takes back what it gets twice, also when the word that it had it was lost.
        return (await send()) === shouldHold ? shouldHold : send();
      },
      finish: () => repository.finish(id),
    });
  }
}
