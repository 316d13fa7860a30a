import { RequestHolder } from "../../../core/state/request_holder";
import { AnswersHolder } from "../../../ui/questions/answers_holder";
import { CompetitionRepository } from "../competition_repository";
import type { CompetitionQuestions } from "../records/competition_questions";

interface Play extends CompetitionQuestions {
  readonly answers: AnswersHolder;
}

/** A competition that the user plays: its questions, his answers, and the end. */
export class CompetitionPlay extends RequestHolder<Play> {
  readonly #id: number;
  #ending: Promise<void> | undefined;

  constructor(id: number) {
    super(async (signal) => {
      const repository = new CompetitionRepository();
      const play = await repository.readQuestions(id, signal);
      const send = (question: number, choice: { id: number }) => repository.sendAnswer(question, choice.id);
      return { ...play, answers: new AnswersHolder(send, play.chosen) };
    });
    this.#id = id;
  }

  /** Ends the competition once every answer has arrived. Who ends it while it is ending waits for the same end. */
  finish(): Promise<void> {
    this.#ending ??= this.#finish().finally(() => {
      this.#ending = undefined;
    });
    return this.#ending;
  }

  async #finish(): Promise<void> {
    if (this.state.status === "success") await this.state.data.answers.settle();
    await new CompetitionRepository().finish(this.#id);
  }
}
