import { runExclusively } from "../../platform/locks/run_exclusively";
import type { LoadState } from "./load_state";
import { runRequest } from "./run_request";
import { StateHolder } from "./state_holder";

interface ServiceSettingsState<Settings> {
  /** As the user has them before him, saved or not. */
  readonly settings: Settings;
  readonly loading: LoadState<Settings>;
  readonly saving: LoadState<void>;
}

/** Settings that the service keeps. What the user changes counts once it has been saved. */
export abstract class ServiceSettingsHolder<Settings> extends StateHolder<ServiceSettingsState<Settings>> {
  readonly #name: string;
  /** As they were last loaded or saved. */
  #saved: Settings;

  /** The name tells them from all others; `initial` stands there until they have been loaded. */
  constructor(name: string, initial: Settings) {
    super({ settings: initial, loading: { status: "initial" }, saving: { status: "initial" } });
    this.#name = name;
    this.#saved = initial;
  }

  /** Gives the service's, and makes the phone follow them. */
  protected abstract fetch(signal: AbortSignal): Promise<Settings>;

  /** Sends them to the service, and makes the phone follow them. */
  protected abstract send(settings: Settings): Promise<void>;

  /** Whether there are changes that are neither saved nor being sent. */
  get isUnsaved(): boolean {
    const { settings, saving } = this.state;
    return saving.status !== "loading" && JSON.stringify(settings) !== JSON.stringify(this.#saved);
  }

  async load(): Promise<void> {
    await runRequest(
      () => this.#inTurn(() => this.fetch(this.closeSignal)),
      (loading) => {
        if (loading.status === "success") this.#saved = loading.data;
        const settings = loading.status === "success" ? loading.data : this.state.settings;
        this.emit({ ...this.state, settings, loading });
      },
    );
  }

  /** Changes what the user has before him. Nothing is sent yet. */
  change(settings: Settings): void {
    this.emit({ ...this.state, settings });
  }

  /**
   * Sends the settings, once at a time, and gives what came of it, also when the user leaves meanwhile. What he changes
   * until then is sent as well.
   */
  async save(): Promise<LoadState<void>> {
    const { loading, saving } = this.state;
    if (loading.status === "loading" || saving.status === "loading") return saving;
    const send = async () => {
      const { settings } = this.state;
      await this.send(settings);
      this.#saved = settings;
      if (this.state.settings !== settings) await send();
    };
    return runRequest(
      () => this.#inTurn(send),
      (step) => this.emit({ ...this.state, saving: step }),
    );
  }

  /** A screen that is opened anew must not overtake what the one before is still sending. */
  #inTurn<T>(work: () => Promise<T>): Promise<T> {
    return runExclusively(this.#name, work);
  }
}
