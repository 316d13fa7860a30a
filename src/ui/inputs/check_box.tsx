import type { CSSProperties, ReactNode } from "react";
import { text } from "../../l10n/texts";
import { Icon } from "../controls/icon";
import styles from "./check_box.module.css";

interface BoxProps {
  /** "some" is for a box that stands for several: not all of them are on. */
  checked: boolean | "some";
  /** Without it the box only shows a state, as in a row that takes the taps itself. */
  onChange?: (checked: boolean) => void;
  disabled?: boolean;
  /** Makes a row of the box: this at its start, the box at its end, and a tap anywhere changes it. */
  children?: ReactNode;
  offFill?: string;
}

/** A text beside the box that says "on" or "off", on this side in every language. */
interface Status {
  on?: string;
  off?: string;
  side?: "left" | "right";
}

/** `label` is what a screen reader calls the box, where no text beside it says what is on. */
type CheckBoxProps = BoxProps & ({ label?: string; status?: undefined } | { label: string; status: Status });

/** The app's switch between on and off. */
export function CheckBox({ checked, onChange, disabled, label, status, children, offFill }: CheckBoxProps) {
  const box = (
    <span
      className={styles.box}
      style={{ "--off-fill": offFill } as CSSProperties}
      data-on={checked ? true : undefined}
    >
      {checked && <Icon name={checked === "some" ? "minus_bold" : "check"} size={12} />}
    </span>
  );
  if (!onChange) return box;

  const direction = status && (status.side === "left" ? "ltr" : "rtl");
  return (
    <label className={children ? styles.row : styles.control} dir={children ? undefined : direction}>
      {children && <span className={styles.text}>{children}</span>}
      {status && (
        <span className={styles.status} dir="auto">
          {checked === true ? status.on || text("enabled") : status.off || text("disabled")}
        </span>
      )}
      <input
        ref={(input) => {
          if (input) input.indeterminate = checked === "some";
        }}
        className={styles.input}
        type="checkbox"
        checked={checked === true}
        disabled={disabled}
        aria-label={label}
        onChange={(event) => {
          const { checked: on } = event.target;
          // A tap ends the mixed state; it stays mixed until the owner says otherwise.
          event.target.indeterminate = checked === "some";
          onChange(on);
        }}
      />
      {box}
    </label>
  );
}
