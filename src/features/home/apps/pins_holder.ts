import { ApiError, createRequestFailureFromException } from "../../../core/api/api_error";
import { StateHolder } from "../../../core/state/state_holder";
import { runExclusively } from "../../../platform/locks/run_exclusively";
import type { HomeRepository } from "../home_repository";
import type { HomeApp } from "../records/home_app";
import { isPinLimitReached, mostOwnPins, type PinnedApp } from "../records/pinned_app";

interface PinsState {
  readonly pins: readonly PinnedApp[];
  /** The ids of the apps that are being pinned or unpinned. */
  readonly changing: readonly number[];
}

/** What became of a tap on an app's pin: whether it is pinned now, and why it could not be changed. */
export interface PinChange {
  readonly pinned: boolean;
  readonly failure?: string;
}

/** The number by which the service refuses a pin too many. */
const limitReachedId = 9857;

const limitMessage = `بیشتر از ${mostOwnPins} برنامه نمی‌توانید پین کنید.`;

const hasOwnPins = (pins: readonly PinnedApp[]): boolean => pins.some(({ byOperator }) => !byOperator);

/** The pinned apps, as the home page and their editor show and change them. */
export class PinsHolder extends StateHolder<PinsState> {
  readonly #repository: HomeRepository;
  #version = 0;
  #loading: Promise<unknown> = Promise.resolve();
  /** Undefined as long as the user isn't known to have pins of his own. */
  #ownList: Promise<void> | undefined;

  constructor(repository: HomeRepository, pins: readonly PinnedApp[] = []) {
    super({ pins, changing: [] });
    this.#repository = repository;
  }

  isPinned(app: HomeApp): boolean {
    return this.state.pins.some(({ id }) => id === app.id);
  }

  /** Reads the pins anew. A change that the user makes meanwhile is newer than the answer, and so is a later run. */
  load(): Promise<void> {
    const loading = this.#load();
    this.#loading = loading.catch(() => {});
    return loading;
  }

  async #load(): Promise<void> {
    this.#version += 1;
    const version = this.#version;
    this.#ownList = undefined;
    const pins = await this.#repository.fetchPins();
    if (version !== this.#version) return;
    if (hasOwnPins(pins)) this.#ownList = Promise.resolve();
    this.show(pins);
  }

  /** What the user changes is a list of his own. It begins as the one for everyone, which it then replaces. */
  beginOwnList(): Promise<void> {
    // It names all pins: where two windows begin one at once, the second would undo what the first changes then.
    this.#ownList ??= runExclusively("pins", () => this.#saveAsOwn()).catch((error) => {
      this.#ownList = undefined;
      throw error;
    });
    return this.#ownList;
  }

  async #saveAsOwn(): Promise<void> {
    // The user may have begun his list on another phone since.
    const pins = await this.#repository.fetchPins();
    if (hasOwnPins(pins)) return this.show(pins);
    await this.#repository.savePins(this.state.pins);
    this.show(this.state.pins.map((pin, place) => (place === 0 ? pin : { ...pin, byOperator: false })));
  }

  /** Shows these pins, and keeps them for the next start. */
  show(pins: readonly PinnedApp[]): void {
    this.#version += 1;
    this.emit({ ...this.state, pins });
    this.#repository.storePins(pins);
  }

  /** Pins an app or takes its pin away. While that runs, further taps on the same app do nothing. */
  async toggle(app: HomeApp): Promise<PinChange | undefined> {
    if (this.state.changing.includes(app.id)) return undefined;
    const wasPinned = this.isPinned(app);
    if (!wasPinned && isPinLimitReached(this.state.pins)) return { pinned: false, failure: limitMessage };
    this.emit({ ...this.state, changing: [...this.state.changing, app.id] });
    try {
      await this.#change(app, wasPinned);
      return { pinned: !wasPinned };
    } catch (error) {
      const isLimit = error instanceof ApiError && error.id === limitReachedId;
      const failure = isLimit ? limitMessage : createRequestFailureFromException(error).message;
      return { pinned: wasPinned, failure };
    } finally {
      this.emit({ ...this.state, changing: this.state.changing.filter((id) => id !== app.id) });
    }
  }

  async #change(app: HomeApp, wasPinned: boolean): Promise<void> {
    // Until then nobody knows whether the user has a list of his own.
    await this.#loading;
    await this.beginOwnList();
    // The list that the service has by then may hold the change already.
    if (this.isPinned(app) !== wasPinned) return;
    await (wasPinned ? this.#repository.unpin(app.id) : this.#repository.pin(app.id));
    const others = this.state.pins.filter(({ id }) => id !== app.id);
    this.show(wasPinned ? others : [...others, { ...app, byOperator: false }]);
  }
}
