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
    <nav className={styles.path}>
      {steps.map(({ id, label }, place) => (
        <div key={id} className={styles.step}>
          {place > 0 && <Icon name="arrow_left" size={22} color="var(--secondary-text)" />}
          <Chip
            kind="folder"
            icon="folder"
            selected={id === selected}
            onPress={() => id !== selected && onSelect(id)}
          >
            {label}
          </Chip>
        </div>
      ))}
    </nav>
  );
}
