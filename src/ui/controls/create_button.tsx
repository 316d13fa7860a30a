import styles from "./create_button.module.css";
import { Icon } from "./icon";
import { Menu, type MenuEntry } from "./menu";
import { Pressable } from "./pressable";

type CreateButtonProps = { label: string } & (
  | { onPress: () => unknown; entries?: undefined }
  | { entries: readonly MenuEntry[] }
);

/** Lies over the lower end of a list and adds to it; with entries, it asks first what to add. */
export function CreateButton({ label, ...action }: CreateButtonProps) {
  const plus = (
    <span className={styles.plus}>
      <Icon name="plus" size={28} />
    </span>
  );
  return (
    <div className={styles.place}>
      {action.entries ? (
        <Menu label={label} entries={action.entries}>
          {plus}
        </Menu>
      ) : (
        <Pressable radius={22} aria-label={label} onPress={action.onPress}>
          {plus}
        </Pressable>
      )}
    </div>
  );
}
