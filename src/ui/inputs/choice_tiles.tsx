import { type ReactNode, useId } from "react";
import styles from "./choice_tiles.module.css";

interface ChoiceTilesProps<Value> {
  /** What is chosen here, for a screen reader. */
  label: string;
  choices: ReadonlyArray<{ value: Value; label: ReactNode; disabled?: boolean }>;
  value: Value | undefined;
  onChange: (value: Value) => void;
  /** Makes a tap on the chosen one take the choice back. */
  onClear?: () => void;
  height?: number;
  radius?: number;
  gap?: number;
  /** A line around each tile, and only the chosen one filled. */
  outlined?: boolean;
  /** Draws round marks in place of tiles, for a choice between two words. */
  dots?: boolean;
}

/** One of a few values, each on a tile of its own. */
export function ChoiceTiles<Value extends string | number>({
  label,
  choices,
  value,
  onChange,
  onClear,
  height = 60,
  radius = 10,
  gap = 10,
  outlined,
  dots,
}: ChoiceTilesProps<Value>) {
  const name = useId();
  return (
    <fieldset
      className={dots ? `${styles.tiles} ${styles.dots}` : styles.tiles}
      style={dots ? undefined : { gap }}
      aria-label={label}
      data-outlined={outlined || undefined}
    >
      {choices.map((choice) => (
        <label
          key={choice.value}
          className={styles.tile}
          style={dots ? undefined : { minHeight: height, borderRadius: radius }}
        >
          <input
            className={styles.input}
            type="radio"
            name={name}
            disabled={choice.disabled}
            checked={choice.value === value}
            onChange={() => onChange(choice.value)}
            onClick={() => {
              if (choice.value === value) onClear?.();
            }}
          />
          {choice.label}
        </label>
      ))}
    </fieldset>
  );
}
