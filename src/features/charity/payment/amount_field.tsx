import { groupThousands } from "../../../l10n/digits";
import { text } from "../../../l10n/texts";
import { TextField } from "../../../ui/inputs/text_field";
import styles from "./amount_field.module.css";

/** More digits than any sum has, and fewer than a number can hold. */
const mostDigits = 15;

interface AmountFieldProps {
  /** Digits alone. */
  value: string;
  onChange: (digits: string) => void;
  currency: string;
  error?: string;
  onSubmit?: () => void;
}

/** A sum of money, with its digits in groups of three. */
export function AmountField({ value, currency, ...others }: AmountFieldProps) {
  return (
    <TextField
      {...others}
      label={text("enter_desired_amount")}
      value={groupThousands(value)}
      digits
      maxLength={mostDigits}
      leftToRight
      suffix={<span className={styles.currency}>{currency}</span>}
    />
  );
}
