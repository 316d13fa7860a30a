import { useLayoutEffect, useReducer, useRef } from "react";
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

/** A sum of money, with its digits in groups of three. The cursor stays behind the digit where it was. */
export function AmountField({ value, onChange, ...others }: AmountFieldProps) {
  const frame = useRef<HTMLDivElement>(null);
  const digitsBehindCursor = useRef<number>(undefined);
  // A refused change draws nothing anew by itself, and the browser then puts the cursor at the end.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const grouped = groupThousands(value);

  const change = (digits: string) => {
    const input = frame.current!.querySelector("input")!;
    digitsBehindCursor.current = countDigits(input.value.slice(input.selectionStart ?? input.value.length));
    onChange(digits);
    redraw();
  };

  useLayoutEffect(() => {
    const behind = digitsBehindCursor.current;
    digitsBehindCursor.current = undefined;
    if (behind === undefined) return;
    // Before a comma, so that the next deletion takes a digit.
    let place = 0;
    while (countDigits(grouped.slice(place)) > behind) place += 1;
    frame.current!.querySelector("input")!.setSelectionRange(place, place);
  });

  return (
    <div ref={frame}>
      <TextField
        label={text("enter_desired_amount")}
        value={grouped}
        onChange={change}
        digits
        maxLength={mostDigits}
        leftToRight
        error={others.error}
        onSubmit={others.onSubmit}
        suffix={<span className={styles.currency}>{others.currency}</span>}
      />
    </div>
  );
}

const countDigits = (typed: string): number => typed.replaceAll(/[^\d۰-۹٠-٩]/g, "").length;
