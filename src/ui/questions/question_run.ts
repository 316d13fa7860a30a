import { RequestHolder } from "../../core/state/request_holder";
import type { AnswersHolder, SendAnswer } from "./answers_holder";
import { closeAnswers, openAnswers } from "./open_answers";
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
  readonly #name: string;
  readonly #finish: () => Promise<End>;
  #ending: Promise<End> | undefined;

  /** The name tells it from all others. */
  constructor(name: string, { start, sendAnswer, finish }: QuestionRunRequests<End>) {
    super(async (signal) => {
      const begun = await start(signal);
      return { ...begun, answers: openAnswers(name, begun, sendAnswer) };
    });
    this.#name = name;
    this.#finish = finish;
  }

  /** Whether it has begun and still takes answers. */
  get isOpen(): boolean {
    if (this.state.status !== "success") return false;
    const { answers } = this.state.data;
    return !answers.closed && !answers.state.isOver;
  }

  get isEnding(): boolean {
    return this.#ending !== undefined;
  }

  /** Ends it once every answer has arrived. Who ends it while it is ending waits for the same end. */
  finish(): Promise<End> {
    this.#ending ??= this.#settleAndFinish().finally(() => {
      this.#ending = undefined;
    });
    return this.#ending;
  }

  async #settleAndFinish(): Promise<End> {
    if (this.state.status === "success") await this.state.data.answers.settle();
    const end = await this.#finish();
    closeAnswers(this.#name);
    return end;
  }
}
