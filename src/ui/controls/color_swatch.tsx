import styles from "./color_swatch.module.css";
import { Pressable } from "./pressable";

interface ColorSwatchProps {
  color: string;
  /** The colour's name, for a screen reader. */
  label: string;
  selected: boolean;
  onPress: () => void;
}

/** One of several colours to choose from. */
export function ColorSwatch({ color, label, selected, onPress }: ColorSwatchProps) {
  return (
    <Pressable className={styles.swatch} aria-label={label} aria-pressed={selected} onPress={onPress}>
      <span className={styles.ring}>
        <span className={styles.fill} style={{ background: color }} />
      </span>
    </Pressable>
  );
}
