import { createRequestFailureFromException } from "../../../core/api/api_error";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import type { LoadState } from "../../../core/state/load_state";
import { StateHolder } from "../../../core/state/state_holder";
import { PinsHolder } from "../apps/pins_holder";
import { HomeRepository } from "../home_repository";
import type { HomePage } from "../records/home_page";
import { removeStaleHomeShortcuts } from "../shortcuts/home_shortcuts";

/** The home page: at first as last shown, then as the service gives it. */
export class HomePageHolder extends StateHolder<LoadState<HomePage>> {
  readonly pins: PinsHolder;
  readonly #repository: HomeRepository;
  readonly #stopFollowing: () => void;

  constructor(repository = new HomeRepository()) {
    const page = repository.readStoredPage();
    super(page ? { status: "success", data: page } : { status: "loading" });
    this.#repository = repository;
    this.pins = new PinsHolder(repository, repository.readStoredPins());
    this.#stopFollowing = signedInNotifier.subscribe(() => {
      // The pins of whoever has signed out go at once, also without a network and for the next start.
      if (!signedInNotifier.value) this.pins.show(this.pins.state.pins.filter((pin) => pin.byOperator));
      void this.refresh();
    });
  }

  /** Gives the reason when the page could not be had anew. The one that is shown then stays. */
  async refresh(): Promise<string | undefined> {
    if (this.state.status === "error") this.emit({ status: "loading" });
    // Both show at once: the pins stand above the sections and would push them down.
    const pins = this.#refreshPins();
    try {
      const data = await this.#repository.fetchPage();
      await pins;
      this.emit({ status: "success", data });
      removeStaleHomeShortcuts(data).catch(handleGlobalException);
      return undefined;
    } catch (error) {
      const failure = createRequestFailureFromException(error);
      if (this.state.status !== "success") this.emit({ status: "error", ...failure });
      return failure.message;
    }
  }

  /** Pins that cannot be read stay as they are. Where there are none yet, those for everyone serve. */
  async #refreshPins(): Promise<void> {
    try {
      await this.pins.load();
    } catch (error) {
      handleGlobalException(error);
      if (this.pins.state.pins.length > 0) return;
      this.pins.show(await this.#repository.fetchOperatorPins().catch(() => []));
    }
  }

  override close(): void {
    this.#stopFollowing();
    this.pins.close();
    super.close();
  }
}
