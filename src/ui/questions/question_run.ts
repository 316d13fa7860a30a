import { ApiError } from "../../core/api/api_error";
import { RequestHolder } from "../../core/state/request_holder";
import type { AnswersHolder, SendAnswer } from "./answers_holder";
import { closeAnswers, countWaiting, openAnswers } from "./open_answers";
import type { QuestionsToAnswer } from "./read_questions";

/** The number by which the service tells that the time to answer has run out. */
export const timeIsUp = 5993;

interface RunningQuestions extends QuestionsToAnswer {
  readonly answers: AnswersHolder;
}

interface QuestionRunRequests<End> {
  readonly start: (signal: AbortSignal) => Promise<QuestionsToAnswer>;
  readonly sendAnswer: SendAnswer;
  /** Is told how many answers may not have arrived. */
  readonly finish: (waiting: number) => Promise<End>;
}

/** An exam or a competition that the user takes: its questions, his answers, and the end. */
export class QuestionRun<End> extends RequestHolder<RunningQuestions> {
  readonly #name: string;
  readonly #finish: (waiting: number) => Promise<End>;
  #ending: Promise<End> | undefined;
  #wasHeldUp = false;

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
    if (this.state.status === "success") await this.state.data.answers.settle().catch(this.#holdUpOnce);
    const end = await this.#finish(countWaiting(this.#name));
    closeAnswers(this.#name);
    return end;
  }

  /** A service that never takes one of the answers must not keep the user from the end for good. */
  readonly #holdUpOnce = (error: unknown): void => {
    const isReached = error instanceof ApiError && error.statusCode !== undefined;
    if (isReached && this.#wasHeldUp) return;
    this.#wasHeldUp = isReached;
    throw error;
  };
}
