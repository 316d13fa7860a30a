import { createRequestFailureFromException } from "../../../core/api/api_error";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import type { LoadState } from "../../../core/state/load_state";
import { StateHolder } from "../../../core/state/state_holder";
import { PinsHolder } from "../apps/pins_holder";
import { HomeRepository } from "../home_repository";
import type { HomePage } from "../records/home_page";
import { removeStaleHomeShortcuts } from "../shortcuts/home_shortcuts";

/** A page that could not be had anew stays, and says why. */
type HomePageState = LoadState<HomePage> & { readonly refreshFailure?: string };

/** The home page: at first as last shown, then as the service gives it. */
export class HomePageHolder extends StateHolder<HomePageState> {
  readonly pins: PinsHolder;
  readonly #repository: HomeRepository;
  #refreshes = 0;

  constructor(repository = new HomeRepository()) {
    const page = repository.readStoredPage();
    super(page ? { status: "success", data: page } : { status: "loading" });
    this.#repository = repository;
    this.pins = new PinsHolder(repository, repository.readStoredPins());
    const followSession = () => {
      // The pins of whoever has signed out go at once, also without a network and for the next start.
      if (!signedInNotifier.value) this.pins.show(this.pins.state.pins.filter((pin) => pin.byOperator));
      void this.refresh();
    };
    this.atClose(signedInNotifier.subscribe(followSession));
  }

  async refresh(): Promise<void> {
    if (this.state.status === "error") this.emit({ status: "loading" });
    if (this.state.refreshFailure) this.emit({ ...this.state, refreshFailure: undefined });
    this.#refreshes += 1;
    const refresh = this.#refreshes;
    // Both show at once: the pins stand above the sections and would push them down.
    const pins = this.#refreshPins();
    try {
      const data = await this.#repository.fetchPage();
      await pins;
      if (refresh !== this.#refreshes) return;
      this.emit({ status: "success", data });
      removeStaleHomeShortcuts(data).catch(handleGlobalException);
    } catch (error) {
      if (refresh !== this.#refreshes) return;
      const failure = createRequestFailureFromException(error);
      if (this.state.status !== "success") this.emit({ status: "error", ...failure });
      else this.emit({ ...this.state, refreshFailure: failure.message });
    }
  }

  /** Pins that cannot be read stay as they are. Where there are none yet, those for everyone serve. */
  async #refreshPins(): Promise<void> {
    try {
      await this.pins.load();
    } catch (error) {
      handleGlobalException(error);
      // Signed out, it is those for everyone that couldn't be read.
      if (this.pins.state.pins.length > 0 || !signedInNotifier.value) return;
      this.pins.show(await this.#repository.fetchOperatorPins().catch(() => []));
    }
  }

  override close(): void {
    this.pins.close();
    super.close();
  }
}
