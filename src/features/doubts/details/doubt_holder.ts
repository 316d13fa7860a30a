import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { RequestHolder } from "../../../core/state/request_holder";
import { findStoredDoubt, loadDoubt } from "../data/doubt_repository";
import { type Doubt, isAnswered } from "../records/doubt";

/** One question: the phone's copy at once, and that of the service as long as the phone has no answer to it. */
export class DoubtHolder extends RequestHolder<Doubt> {
  readonly #id: number;

  constructor(id: number) {
    super((signal) => loadDoubt(id, signal));
    this.#id = id;
  }

  override async load(): Promise<void> {
    const stored = await findStoredDoubt(this.#id).catch(handleGlobalException);
    if (!stored) return super.load();
    this.emit({ status: "success", data: stored });
    if (!isAnswered(stored)) await this.refresh();
  }
}
