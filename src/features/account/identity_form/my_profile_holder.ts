import type { LoadState } from "../../../core/state/load_state";
import { runRequest } from "../../../core/state/run_request";
import { StateHolder } from "../../../core/state/state_holder";
import { AccountRepository } from "../account_repository";
import type { MyProfile } from "../records/my_profile";

/** The user's data as the service has it now. */
export class MyProfileHolder extends StateHolder<LoadState<MyProfile>> {
  readonly #repository = new AccountRepository();

  constructor() {
    super({ status: "initial" });
  }

  async load(): Promise<void> {
    await runRequest(
      () => this.#repository.readMyProfile(),
      (step) => this.emit(step),
    );
  }
}
