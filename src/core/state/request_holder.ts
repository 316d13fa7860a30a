import type { LoadState } from "./load_state";
import { runRequest } from "./run_request";
import { StateHolder } from "./state_holder";

/** One request and what became of it. Asked several times, it shows the last answer alone. */
export class RequestHolder<Data> extends StateHolder<LoadState<Data>> {
  readonly #send: (signal: AbortSignal) => Promise<Data>;
  #lastRun = 0;

  constructor(send: (signal: AbortSignal) => Promise<Data>) {
    super({ status: "initial" });
    this.#send = send;
  }

  load(): Promise<void> {
    return this.#run((step) => this.emit(step));
  }

  /** Loads anew behind what is shown, such as a list that must keep its place. It stays when that fails. */
  refresh(): Promise<void> {
    if (this.state.status !== "success") return this.load();
    return this.#run((step) => {
      if (step.status === "success") this.emit(step);
    });
  }

  /** Changes what has come, until it is loaded anew. */
  change(change: (data: Data) => Data): void {
    const { state } = this;
    if (state.status === "success") this.emit({ ...state, data: change(state.data) });
  }

  async #run(show: (step: LoadState<Data>) => void): Promise<void> {
    this.#lastRun += 1;
    const run = this.#lastRun;
    await runRequest(
      () => this.#send(this.closeSignal),
      (step) => {
        if (run === this.#lastRun) show(step);
      },
    );
  }
}
