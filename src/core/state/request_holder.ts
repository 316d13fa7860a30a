import type { LoadState } from "./load_state";
import { runRequest } from "./run_request";
import { StateHolder } from "./state_holder";

/** One request and what became of it. */
export class RequestHolder<Data> extends StateHolder<LoadState<Data>> {
  readonly #send: (signal: AbortSignal) => Promise<Data>;

  constructor(send: (signal: AbortSignal) => Promise<Data>) {
    super({ status: "initial" });
    this.#send = send;
  }

  async load(): Promise<void> {
    await runRequest(
      () => this.#send(this.closeSignal),
      (step) => this.emit(step),
    );
  }
}
