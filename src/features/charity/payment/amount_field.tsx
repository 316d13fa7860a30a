import { groupThousands } from "../../../l10n/digits";
import { text } from "../../../l10n/texts";
import { TextField } from "../../../ui/inputs/text_field";
import styles from "./amount_field.module.css";

/** More digits than any sum has, and fewer than a number can hold. */
const mostDigits = 15;

/** In the digits and commas of any script, with the blanks and signs that a copy may have around it. */
const wholeNumber = /^[\s\p{Cf}]*[\p{Nd},٬،]*[\s\p{Cf}]*$/u;

interface AmountFieldProps {
  /** Digits alone. */
  value: string;
  onChange: (digits: string) => void;
  currency: string;
  error?: string;
  onSubmit?: () => void;
}

/**
 * A sum of money, with its digits in groups of three. It takes one whole number, by itself or with the field's own
 * currency: the digits of another currency, of a fraction or of two sums would make a false one. No sum begins with a
 * typed 0; what a deletion leaves of 1,000,000 waits for another digit in place of the 1.
 */
export function AmountField({ value, onChange, currency, ...others }: AmountFieldProps) {
  return (
    <TextField
      {...others}
      label={text(value ? "amount_label" : "enter_desired_amount")}
      value={groupThousands(value)}
      onChange={(digits) => onChange(digits.length < value.length ? digits : digits.replace(/^0+/, ""))}
      digits
      accepts={(entered) => wholeNumber.test(entered.replace(currency, ""))}
      maxLength={mostDigits}
      leftToRight
      suffix={<span className={styles.currency}>{currency}</span>}
    />
  );
}
