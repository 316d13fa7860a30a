import { CheckBox } from "./check_box";

export interface Option<Value> {
  readonly value: Value;
  readonly label: string;
  /** By what else it is found, where options can be searched. */
  readonly otherNames?: string;
  readonly disabled?: boolean;
}

interface OptionBoxesProps<Value> {
  options: readonly Option<Value>[];
  chosen: readonly Value[];
  onChange: (chosen: readonly Value[]) => void;
  /** Leaves only the last chosen one. */
  isSingle?: boolean;
}

/** Options with a check box each. */
export function OptionBoxes<Value extends string | number>({
  options,
  chosen,
  onChange,
  isSingle,
}: OptionBoxesProps<Value>) {
  const toggle = (value: Value) => {
    if (isSingle) onChange([value]);
    else if (chosen.includes(value)) onChange(chosen.filter((other) => other !== value));
    else onChange([...chosen, value]);
  };
  return options.map(({ value, label, disabled }) => (
    <CheckBox
      key={value}
      checked={chosen.includes(value)}
      disabled={disabled}
      offFill="var(--card-surface)"
      onChange={() => toggle(value)}
    >
      {label}
    </CheckBox>
  ));
}
