import type { LoadState } from "../../../core/state/load_state";
import { runRequest } from "../../../core/state/run_request";
import { StateHolder } from "../../../core/state/state_holder";
import { text } from "../../../l10n/texts";
import { requestDonationPage } from "./donation_repository";

const leastRials = 10_000;

interface DonationState {
  /** The digits of the amount. */
  readonly amount: string;
  readonly error?: string;
  /** Ends with the address of the payment page. */
  readonly payment: LoadState<string>;
}

/** A donation on its way to the payment page. */
export class DonationHolder extends StateHolder<DonationState> {
  readonly #rialsInUnit: number;

  /** The amount is typed in rials, or in a unit of so many. */
  constructor(rialsInUnit = 1) {
    super({ amount: "", payment: { status: "initial" } });
    this.#rialsInUnit = rialsInUnit;
  }

  /** No amount begins with 0. */
  setAmount(amount: string): void {
    if (!amount.startsWith("0")) this.emit({ ...this.state, amount });
  }

  /** Gives the address of the payment page, or nothing when there is none. */
  async pay(): Promise<string | undefined> {
    const rials = Number(this.state.amount) * this.#rialsInUnit;
    if (rials < leastRials) {
      this.emit({ ...this.state, error: text("minimum_amount", "10,000") });
      return undefined;
    }
    this.emit({ ...this.state, error: undefined });
    const end = await runRequest(
      () => requestDonationPage(rials, this.closeSignal),
      (payment) => this.emit({ ...this.state, payment }),
    );
    return end.status === "success" ? end.data : undefined;
  }
}
