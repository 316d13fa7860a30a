import { text } from "../../../l10n/texts";
import styles from "./code_cells.module.css";
import { codeLength } from "./code_holder";

interface CodeCellsProps {
  code: string;
  onChange: (typed: string) => void;
}

/** A field with a cell for each digit of the code. */
export function CodeCells({ code, onChange }: CodeCellsProps) {
  return (
    <div className={styles.cells}>
      {Array.from({ length: codeLength }, (_, place) => (
        <span key={place} className={styles.cell} data-next={place === code.length || undefined}>
          {code[place]}
        </span>
      ))}
      <input
        className={styles.input}
        value={code}
        onChange={(event) => onChange(event.target.value)}
        // The cursor can't be seen, so it stays behind the last digit.
        onSelect={(event) => event.currentTarget.setSelectionRange(code.length, code.length)}
        inputMode="numeric"
        autoComplete="one-time-code"
        aria-label={text("verification_code_hint")}
        // biome-ignore lint/a11y/noAutofocus: the dialog asks for nothing else
        autoFocus
      />
    </div>
  );
}
