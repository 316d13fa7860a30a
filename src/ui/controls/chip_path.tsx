import { Strip } from "../lists/strip";
import { Chip } from "./chip";
import styles from "./chip_path.module.css";
import { Icon } from "./icon";

interface ChipPathProps<Id> {
  steps: readonly { readonly id: Id; readonly label: string }[];
  selected: Id;
  onSelect: (id: Id) => void;
}

/** The folders from the top down to the open one. */
export function ChipPath<Id extends string | number>({ steps, selected, onSelect }: ChipPathProps<Id>) {
  return (
    <nav>
      <Strip gap={0} edge={0} room={0} selected={steps.findIndex(({ id }) => id === selected)}>
        {steps.map(({ id, label }, place) => (
          <li key={id} className={styles.step}>
            {place > 0 && <Icon name="arrow_left" size={22} color="var(--secondary-text)" />}
            <Chip
              kind="folder"
              icon="folder"
              selected={id === selected}
              onPress={() => id !== selected && onSelect(id)}
            >
              {label}
            </Chip>
          </li>
        ))}
      </Strip>
    </nav>
  );
}
