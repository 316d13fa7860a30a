import { RequestHolder } from "../../core/state/request_holder";
import { AnswersHolder, type SendAnswer } from "./answers_holder";
import type { QuestionsToAnswer } from "./read_questions";

/** The number by which the service tells that the time to answer has run out. */
export const timeIsUp = 5993;

interface RunningQuestions extends QuestionsToAnswer {
  readonly answers: AnswersHolder;
}

interface QuestionRunRequests<End> {
  readonly start: (signal: AbortSignal) => Promise<QuestionsToAnswer>;
  readonly sendAnswer: SendAnswer;
  readonly finish: () => Promise<End>;
}

/** An exam or a competition that the user takes: its questions, his answers, and the end. */
export class QuestionRun<End> extends RequestHolder<RunningQuestions> {
  readonly #finish: () => Promise<End>;
  #ending: Promise<End> | undefined;

  constructor({ start, sendAnswer, finish }: QuestionRunRequests<End>) {
    super(async (signal) => {
      const begun = await start(signal);
      return { ...begun, answers: new AnswersHolder(sendAnswer, begun.chosen) };
    });
    this.#finish = finish;
  }

  get isEnding(): boolean {
    return this.#ending !== undefined;
  }

  /** Ends it after the answers that have not arrived yet. Who ends it while it is ending waits for the same end. */
  finish(): Promise<End> {
    this.#ending ??= this.#settleAndFinish().finally(() => {
      this.#ending = undefined;
    });
    return this.#ending;
  }

  async #settleAndFinish(): Promise<End> {
    if (this.state.status === "success") await this.state.data.answers.settle();
    return this.#finish();
  }
}
