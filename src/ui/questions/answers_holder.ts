import { handleGlobalException } from "../../core/logging/handle_global_exception";
import { StateHolder } from "../../core/state/state_holder";
import type { QuestionChoice } from "./question";

type ChoiceByQuestion = ReadonlyMap<number, QuestionChoice>;

interface AnswersState {
  /** By a question's id, the answer that the service has. */
  readonly chosen: ChoiceByQuestion;
  readonly sending: ChoiceByQuestion;
  /** A tap on one of these sends it again. */
  readonly failed: ChoiceByQuestion;
  /** No more answers are taken. */
  readonly isOver: boolean;
}

/** Sends an answer that is to hold or to be taken back, and tells whether it holds now. */
export type SendAnswer = (
  questionId: number,
  choice: QuestionChoice,
  shouldHold: boolean,
) => Promise<boolean>;

/** The answers of an exam or a competition. Each goes out at once; those to one question one after the other. */
export class AnswersHolder extends StateHolder<AnswersState> {
  readonly #send: SendAnswer;
  readonly #underWay = new Map<number, Promise<void>>();
  /** By a question's id, whether the answer that was sent last is to hold. */
  readonly #shouldHold = new Map<number, boolean>();

  constructor(send: SendAnswer, chosen: ChoiceByQuestion = new Map()) {
    super({ chosen, sending: new Map(), failed: new Map(), isOver: false });
    this.#send = send;
  }

  /** True once the service holds it, unless another choice was tapped meanwhile. One that was taken back holds no more. */
  async answer(questionId: number, choice: QuestionChoice): Promise<boolean> {
    return !this.state.isOver && this.#sendInTurn(questionId, choice);
  }

  /** Waits for the answers that are under way, and sends the lost ones once more. */
  async settle(): Promise<void> {
    await Promise.allSettled(this.#underWay.values());
    await Promise.all([...this.state.failed].map((entry) => this.#sendInTurn(...entry)));
  }

  /** Takes no more answers. Those that were given still go out. */
  end(): void {
    this.emit({ ...this.state, isOver: true });
  }

  async #sendInTurn(questionId: number, choice: QuestionChoice): Promise<boolean> {
    const { sending } = this.state;
    if (sending.get(questionId)?.id === choice.id) return false;
    this.emit({ ...this.state, sending: withEntry(sending, questionId, choice) });
    const run = this.#sendAfter(this.#underWay.get(questionId), questionId, choice);
    this.#underWay.set(questionId, run);
    try {
      await run;
      return this.#underWay.get(questionId) === run && this.state.chosen.has(questionId);
    } catch (error) {
      handleGlobalException(error);
      return false;
    } finally {
      if (this.#underWay.get(questionId) === run) this.#underWay.delete(questionId);
    }
  }

  async #sendAfter(
    earlier: Promise<void> | undefined,
    questionId: number,
    choice: QuestionChoice,
  ): Promise<void> {
    await earlier?.catch(() => {});
    const withoutSending = () => {
      const { sending } = this.state;
      return sending.get(questionId) === choice ? withEntry(sending, questionId) : sending;
    };
    const lost = this.state.failed.get(questionId);
    // A tap on the answer that holds takes it back. Where another was lost, nobody knows which holds: the tapped one shall.
    const shouldHold =
      lost?.id === choice.id
        ? this.#shouldHold.get(questionId)!
        : lost !== undefined || this.state.chosen.get(questionId)?.id !== choice.id;
    this.#shouldHold.set(questionId, shouldHold);
    try {
      const holds = await this.#send(questionId, choice, shouldHold);
      const chosen = withEntry(this.state.chosen, questionId, holds ? choice : undefined);
      const failed = withEntry(this.state.failed, questionId);
      this.emit({ ...this.state, chosen, failed, sending: withoutSending() });
    } catch (error) {
      const failed = withEntry(this.state.failed, questionId, choice);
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
