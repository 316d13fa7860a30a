import { ApiError } from "../../core/api/api_error";
import { handleGlobalException } from "../../core/logging/handle_global_exception";
import { StateHolder } from "../../core/state/state_holder";
import { onInternetConnected } from "../../platform/connectivity/connectivity";
import type { QuestionChoice } from "./question";

export type ChoiceByQuestion = ReadonlyMap<number, QuestionChoice>;

interface AnswersState {
  /** By a question's id, the answer that the service has. */
  readonly chosen: ChoiceByQuestion;
  readonly sending: ChoiceByQuestion;
  readonly failed: ChoiceByQuestion;
  /** No more answers are taken. */
  readonly isOver: boolean;
}

/**
 * Sends an answer that is to hold or to be taken back, and tells whether it holds now. It gets no signal to end it: an
 * answer arrives even when the user leaves the page at once.
 */
export type SendAnswer = (
  questionId: number,
  choice: QuestionChoice,
  shouldHold: boolean,
) => Promise<boolean>;

/** What one tap wants. Each tap has its own, so that the last one is known. */
interface Wish {
  /** A tap on the answer that holds takes it back. */
  readonly shouldHold: boolean;
}

/**
 * The answers of an exam or a competition. Each goes out at once; those to one question one after the other. What was
 * lost goes out again when the connection is back.
 */
export class AnswersHolder extends StateHolder<AnswersState> {
  readonly #send: SendAnswer;
  readonly #underWay = new Map<number, Promise<boolean>>();
  /** What the last tap on each question wants of its answer. */
  readonly #wishes = new Map<number, Wish>();

  constructor(send: SendAnswer, chosen: ChoiceByQuestion = new Map(), lost: ChoiceByQuestion = new Map()) {
    super({ chosen, sending: new Map(), failed: lost, isOver: false });
    this.#send = send;
    for (const question of lost.keys()) this.#wishes.set(question, { shouldHold: true });
    const sendLost = () => void this.sendLost().catch(handleGlobalException);
    this.atClose(onInternetConnected(sendLost));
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
    const isKnownBetter = ([question]: [number, QuestionChoice]) =>
      sending.has(question) || failed.has(question);
    const own = [...this.state.chosen].filter(isKnownBetter);
    const theirs = [...chosen].filter((entry) => !isKnownBetter(entry));
    this.emit({ ...this.state, chosen: new Map([...own, ...theirs]) });
  }

  /** True once the service has taken it, unless another choice was tapped in the meantime: the last tap wins. */
  async answer(questionId: number, choice: QuestionChoice): Promise<boolean> {
    if (this.state.isOver) return false;
    try {
      return await this.#sendInTurn(questionId, choice);
    } catch (error) {
      handleGlobalException(error);
      return false;
    }
  }

  /** Sends the lost answers once more. What the service refuses stays lost; it fails where none can be reached. */
  async sendLost(): Promise<void> {
    const sendAgain = async ([questionId, choice]: [number, QuestionChoice]) => {
      try {
        await this.#sendInTurn(questionId, choice);
      } catch (error) {
        if (!(error instanceof ApiError && error.statusCode)) throw error;
      }
    };
    await Promise.all([...this.state.failed].map(sendAgain));
  }

  /** Waits until every answer has arrived, and fails with the first that is lost on its way. */
  async settle(): Promise<void> {
    await Promise.all([...this.#underWay.values(), this.sendLost()]);
  }

  /** Takes no more answers. Those under way still arrive. */
  end(): void {
    this.emit({ ...this.state, isOver: true });
  }

  #sendInTurn(questionId: number, choice: QuestionChoice): Promise<boolean> {
    const { chosen, sending, failed } = this.state;
    if (sending.get(questionId)?.id === choice.id) return Promise.resolve(false);
    const pending = sending.get(questionId) ?? failed.get(questionId);
    // Whoever taps once more on what was lost wants the same of it. Whoever returns to the answer that holds from one
    // that has not arrived wants it to stay.
    const shouldHold =
      pending?.id === choice.id
        ? this.#wishes.get(questionId)!.shouldHold
        : pending !== undefined || chosen.get(questionId)?.id !== choice.id;
    const wish: Wish = { shouldHold };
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
    choice: QuestionChoice,
    wish: Wish,
  ): Promise<boolean> {
    if (earlier) await earlier.catch(() => {});
    const isWanted = () => this.#wishes.get(questionId) === wish;
    if (!isWanted()) return false;
    const withoutSending = () =>
      isWanted() ? withEntry(this.state.sending, questionId) : this.state.sending;
    try {
      const holds = await this.#send(questionId, choice, wish.shouldHold);
      const isLast = isWanted();
      const chosen = withEntry(this.state.chosen, questionId, holds ? choice : undefined);
      this.emit({ ...this.state, chosen, sending: withoutSending() });
      return isLast;
    } catch (error) {
      const failed = isWanted() ? withEntry(this.state.failed, questionId, choice) : this.state.failed;
      this.emit({ ...this.state, failed, sending: withoutSending() });
      throw error;
    }
  }
}

function withEntry(entries: ChoiceByQuestion, questionId: number, choice?: QuestionChoice): ChoiceByQuestion {
  const changed = new Map(entries);
  if (choice) changed.set(questionId, choice);
  else changed.delete(questionId);
  return changed;
}
