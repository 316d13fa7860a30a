import { Icon, type IconName } from "./icon";
import styles from "./icon_button.module.css";
import { Pressable, type PressableProps } from "./pressable";

interface IconButtonProps extends Omit<PressableProps, "children"> {
  icon: IconName;
  /** What a screen reader says. */
  label: string;
  size?: number;
  color?: string;
}

export function IconButton({ icon, label, size = 30, color, ...pressable }: IconButtonProps) {
  return (
    <Pressable radius={30} aria-label={label} title={label} {...pressable} className={styles.button}>
      <Icon name={icon} size={size} color={color ?? "var(--icon-grey)"} />
    </Pressable>
  );
}
