import { type FormErrors, FormHolder } from "../../../core/state/form_holder";
import { groupThousands } from "../../../l10n/digits";
import { text } from "../../../l10n/texts";
import { requestDonationPage } from "./donation_repository";

const leastRials = 10_000;

/** What an amount can be typed in. */
const currencies = {
  rial: { rials: 1, name: "currency_label" },
  toman: { rials: 10, name: "currency_toman" },
} as const;

export type Currency = keyof typeof currencies;

interface DonationForm {
  /** The digits of the amount. */
  readonly amount: string;
}

/** A donation on its way to the payment page, whose address `submit` gives. */
export class DonationHolder extends FormHolder<DonationForm, string> {
  readonly #rialsInUnit: number;
  readonly #least: number;
  readonly currency: string;

  /** `least` is in this currency, too. */
  constructor(currency: Currency, least = leastRials / currencies[currency].rials) {
    super({ amount: "" });
    const { rials, name } = currencies[currency];
    this.#rialsInUnit = rials;
    this.#least = least;
    this.currency = text(name);
  }

  protected override findErrors({ amount }: DonationForm): FormErrors<DonationForm> {
    if (Number(amount) >= this.#least) return {};
    return { amount: text("minimum_amount", groupThousands(String(this.#least)), this.currency) };
  }

  protected override send({ amount }: DonationForm): Promise<string> {
    return requestDonationPage(Number(amount) * this.#rialsInUnit, this.closeSignal);
  }
}
