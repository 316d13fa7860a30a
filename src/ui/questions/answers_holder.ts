import { ApiError, isPassingFailure } from "../../core/api/api_error";
import { handleGlobalException } from "../../core/logging/handle_global_exception";
import { StateHolder } from "../../core/state/state_holder";
import { onInternetConnected } from "../../platform/connectivity/connectivity";
import type { QuestionChoice } from "./question";

type Choice = Pick<QuestionChoice, "id">;
export type ChoiceByQuestion = ReadonlyMap<number, Choice>;

interface AnswersState {
  /** By a question's id, the answer that the service has. */
  readonly chosen: ChoiceByQuestion;
  readonly sending: ChoiceByQuestion;
  readonly failed: ChoiceByQuestion;
  /** No more answers are taken. */
  readonly isOver: boolean;
}

/**
 * Sends an answer that is to hold or to be taken back, and tells whether it holds now. One that `mayHaveArrived` was
 * sent before without a word of its end. It gets no signal to end it: an answer arrives even when the user leaves the
 * page at once.
 */
export type SendAnswer = (
  questionId: number,
  choice: Choice,
  shouldHold: boolean,
  mayHaveArrived: boolean,
) => Promise<boolean>;

/** What one tap wants. Each tap has its own, so that the last one is known. */
interface Wish {
  /** A tap on the answer that holds takes it back. */
  readonly shouldHold: boolean;
  readonly mayHaveArrived: boolean;
}

/** In milliseconds, how long lost answers wait. Each time that is twice as long, until one arrives. */
const [firstPause, longestPause] = [5000, 60_000];

/**
 * The answers of an exam or a competition. Each goes out at once; those to one question one after the other. What was
 * lost goes out again when the connection is back, and after a while: a phone in a dead spot often takes itself for
 * connected.
 */
export class AnswersHolder extends StateHolder<AnswersState> {
  readonly #send: SendAnswer;
  #pause = firstPause;
  #timer: ReturnType<typeof setTimeout> | undefined;
  readonly #underWay = new Map<number, Promise<boolean>>();
  /** What the last tap on each question wants of its answer. */
  readonly #wishes = new Map<number, Wish>();

  constructor(send: SendAnswer, chosen: ChoiceByQuestion = new Map(), lost: ChoiceByQuestion = new Map()) {
    super({ chosen, sending: new Map(), failed: lost, isOver: false });
    this.#send = send;
    for (const question of lost.keys())
      this.#wishes.set(question, { shouldHold: true, mayHaveArrived: true });
    this.atClose(onInternetConnected(this.#sendLostAgain));
    this.atClose(() => clearTimeout(this.#timer));
  }

  /** Whether an answer may not have arrived yet. */
  get isWaiting(): boolean {
    return this.state.sending.size + this.state.failed.size > 0;
  }

  /** The answers that are to hold, and that may not have arrived yet. */
  get waiting(): ChoiceByQuestion {
    const { sending, failed } = this.state;
    return new Map([...failed, ...sending].filter(([question]) => this.#wishes.get(question)?.shouldHold));
  }

  /** Takes what the service has now. */
  update(chosen: ChoiceByQuestion): void {
    const { sending, failed } = this.state;
    const own = [...this.state.chosen].filter(([question]) => sending.has(question) || failed.has(question));
    this.emit({ ...this.state, chosen: new Map([...chosen, ...own]) });
  }

  /** True once the service has taken it, unless another choice was tapped in the meantime: the last tap wins. */
  async answer(questionId: number, choice: Choice): Promise<boolean> {
    if (this.state.isOver) return false;
    try {
      return await this.#sendInTurn(questionId, choice);
    } catch (error) {
      handleGlobalException(error);
      return false;
    }
  }

  /** Sends the lost answers once more. What the service refuses stays lost; it fails with the first that is lost again. */
  async sendLost(): Promise<void> {
    await endAll([...this.state.failed].map((entry) => this.#sendInTurn(...entry)));
  }

  /** Waits until every answer has arrived or been refused, and fails with the first that is lost on its way. */
  async settle(): Promise<void> {
    await endAll([...this.#underWay.values(), this.sendLost()]);
  }

  /** Takes no more answers. Those under way still arrive. */
  end(): void {
    this.emit({ ...this.state, isOver: true });
  }

  readonly #sendLostAgain = (): void => {
    clearTimeout(this.#timer);
    this.#timer = undefined;
    this.sendLost().catch(handleGlobalException);
  };

  /** Phones that a busy service has failed in the same second don't all come back in one. */
  #sendLostLater(): void {
    if (this.closed || this.#timer !== undefined) return;
    this.#timer = setTimeout(this.#sendLostAgain, this.#pause * (1 - Math.random() / 2));
    this.#pause = Math.min(2 * this.#pause, longestPause);
  }

  #sendInTurn(questionId: number, choice: Choice): Promise<boolean> {
    const { chosen, sending, failed } = this.state;
    if (sending.get(questionId)?.id === choice.id) return Promise.resolve(false);
    const pending = sending.get(questionId) ?? failed.get(questionId);
    // Whoever taps once more on what was lost wants the same of it. Whoever returns to the answer that holds from one
    // that has not arrived wants it to stay.
    const shouldHold =
      pending?.id === choice.id
        ? this.#wishes.get(questionId)!.shouldHold
        : pending !== undefined || chosen.get(questionId)?.id !== choice.id;
    const wish: Wish = { shouldHold, mayHaveArrived: failed.get(questionId)?.id === choice.id };
    this.#wishes.set(questionId, wish);
    this.emit({
      ...this.state,
      sending: withEntry(sending, questionId, choice),
      failed: withEntry(failed, questionId),
    });
    const run = this.#sendAfter(this.#underWay.get(questionId), questionId, choice, wish).finally(() => {
      if (this.#underWay.get(questionId) === run) this.#underWay.delete(questionId);
    });
    this.#underWay.set(questionId, run);
    return run;
  }

  async #sendAfter(
    earlier: Promise<boolean> | undefined,
    questionId: number,
    choice: Choice,
    wish: Wish,
  ): Promise<boolean> {
    if (earlier) await earlier.catch(() => {});
    const isWanted = () => this.#wishes.get(questionId) === wish;
    if (!isWanted()) return false;
    const withoutSending = () =>
      isWanted() ? withEntry(this.state.sending, questionId) : this.state.sending;
    try {
      const holds = await this.#send(questionId, choice, wish.shouldHold, wish.mayHaveArrived);
      this.#pause = firstPause;
      const isLast = isWanted();
      const chosen = withEntry(this.state.chosen, questionId, holds ? choice : undefined);
      this.emit({ ...this.state, chosen, sending: withoutSending() });
      return isLast;
    } catch (error) {
      const failed = isWanted() ? withEntry(this.state.failed, questionId, choice) : this.state.failed;
      this.emit({ ...this.state, failed, sending: withoutSending() });
      if (isPassingFailure(error)) this.#sendLostLater();
      throw error;
    }
  }
}

/** Waits for all of them, and then fails with the first that was lost. A refusal is an end. */
async function endAll(runs: readonly Promise<unknown>[]): Promise<void> {
  const isRefusal = (error: unknown) => error instanceof ApiError && !isPassingFailure(error);
  const ends = await Promise.allSettled(runs);
  const lost = ends.find((end) => end.status === "rejected" && !isRefusal(end.reason));
  if (lost?.status === "rejected") throw lost.reason;
}

function withEntry(entries: ChoiceByQuestion, questionId: number, choice?: Choice): ChoiceByQuestion {
  const changed = new Map(entries);
  if (choice) changed.set(questionId, choice);
  else changed.delete(questionId);
  return changed;
}
