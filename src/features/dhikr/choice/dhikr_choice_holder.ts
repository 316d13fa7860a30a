import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { StateHolder } from "../../../core/state/state_holder";
import { type BuiltInDhikr, builtInDhikr, builtInSession } from "../counting/built_in_sessions";
import type { CounterHolder } from "../counting/counter_holder";
import { type CountingMethod, type CountingSession, countsSameDhikr } from "../counting/counting_session";
import {
  deleteSavedDhikr,
  keepCountingOfDhikr,
  listSavedDhikr,
  renameSavedDhikr,
  type SavedDhikr,
  sessionOfSavedDhikr,
} from "../saved/saved_dhikr_store";

interface ChoiceState {
  readonly isOpen: boolean;
  /** What "start" would count. Until then the counter knows nothing of it. */
  readonly chosen: CountingSession;
  readonly saved: readonly SavedDhikr[];
}

/** The choice of what is counted, how far and in which direction. */
export class DhikrChoiceHolder extends StateHolder<ChoiceState> {
  readonly #counter: CounterHolder;
  /** Tells those apart that are the same: the dhikr of the Friday is the salawat. */
  #lastBuiltIn: BuiltInDhikr | undefined;

  constructor(counter: CounterHolder) {
    super({ isOpen: false, chosen: counter.state.session, saved: [] });
    this.#counter = counter;
    this.atClose(counter.subscribe(this.#followCounter));
  }

  /** While it is closed, it names what is on the counter. */
  readonly #followCounter = (): void => {
    const { session } = this.#counter.state;
    if (!this.state.isOpen && session.title !== this.state.chosen.title) this.choose(session);
  };

  /** One that is closed without a start forgets what was chosen. */
  setOpen(isOpen: boolean): void {
    this.emit({ ...this.state, isOpen, chosen: this.#counter.state.session });
    if (isOpen) this.reload().catch(handleGlobalException);
  }

  async reload(): Promise<void> {
    const saved = await listSavedDhikr();
    this.emit({ ...this.state, saved });
  }

  choose(chosen: CountingSession): void {
    this.emit({ ...this.state, chosen });
  }

  chooseBuiltIn(dhikr: BuiltInDhikr): void {
    this.#lastBuiltIn = dhikr;
    this.choose(builtInSession(dhikr));
  }

  chooseSaved(id: number): void {
    const dhikr = this.state.saved.find((saved) => saved.id === id);
    if (dhikr) this.choose(sessionOfSavedDhikr(dhikr));
  }

  get builtIn(): BuiltInDhikr | undefined {
    const matching = builtInDhikr.filter((dhikr) =>
      countsSameDhikr(builtInSession(dhikr), this.state.chosen),
    );
    return matching.find((dhikr) => dhikr === this.#lastBuiltIn) ?? matching[0];
  }

  setTarget(target: number | undefined): void {
    this.choose({ ...this.state.chosen, target });
  }

  /** Without a target there is nothing to count down from. With the next one, the user's choice is back. */
  get method(): CountingMethod {
    const { target, countingMethod } = this.state.chosen;
    return target ? countingMethod : "ascending";
  }

  setMethod(countingMethod: CountingMethod): void {
    this.choose({ ...this.state.chosen, countingMethod });
  }

  async start(): Promise<void> {
    const chosen = { ...this.state.chosen, countingMethod: this.method };
    this.#counter.start(chosen);
    this.setOpen(false);
    await keepCountingOfDhikr(chosen);
  }

  /** Fails with a `DuplicateDhikrError` when another one has the text. */
  async rename(dhikr: SavedDhikr, newText: string): Promise<void> {
    await renameSavedDhikr(dhikr, newText);
    if (this.#counter.state.session.dhikrId === dhikr.id) this.#counter.rename(newText);
    if (this.state.chosen.dhikrId === dhikr.id) {
      this.choose({ ...this.state.chosen, title: newText, text: newText });
    }
    await this.reload();
  }

  /** What was on the counter makes room for the salawat. */
  async delete(dhikr: SavedDhikr): Promise<void> {
    await deleteSavedDhikr(dhikr);
    if (this.#counter.state.session.dhikrId === dhikr.id) this.#counter.start(builtInSession("salawat"));
    if (this.state.chosen.dhikrId === dhikr.id) this.choose(this.#counter.state.session);
    await this.reload();
  }
}
