import { inkOn } from "../controls/ink_on";
import { Pressable } from "../controls/pressable";
import styles from "./dialog_button.module.css";

interface DialogButtonProps {
  label: string;
  /** Colour or gradient. */
  fill: string;
  onPress: () => unknown;
  fontSize?: number;
}

/** One of the two buttons at the foot of a dialog. */
export function DialogButton({ label, fill, onPress, fontSize = 14 }: DialogButtonProps) {
  return (
    <Pressable
      className={styles.button}
      style={{ fontSize, color: inkOn(fill) }}
      background={fill}
      splash="#ffffff3d"
      onPress={onPress}
    >
      {label}
    </Pressable>
  );
}
