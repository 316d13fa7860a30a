import type { ReactNode } from "react";
import { FitText } from "./fit_text";
import { Icon } from "./icon";
import styles from "./list_button_bar.module.css";
import { Pressable } from "./pressable";

interface ListButtonBarProps {
  label: string;
  onPress: () => unknown;
  /** `Chip`s or buttons at the other end. */
  children?: ReactNode;
}

/** The bar at the lower edge of a list: a button that opens what the list is made of, and its sort orders. */
export function ListButtonBar({ label, onPress, children }: ListButtonBarProps) {
  return (
    <div className={styles.bar}>
      <Pressable className={styles.button} radius={25} splash="var(--secondary-text)" onPress={onPress}>
        <Icon name="list" size={20} />
        <FitText size={13} smallest={8} weight={700}>
          {label}
        </FitText>
      </Pressable>
      <div className={styles.trailing}>{children}</div>
    </div>
  );
}
