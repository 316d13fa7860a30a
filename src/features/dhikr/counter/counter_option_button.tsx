import { Icon, type IconName } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import styles from "./counter_option_button.module.css";

interface CounterOptionButtonProps {
  icon: IconName;
  label: string;
  onPress: () => unknown;
  /** Colours the icon: the setting is on, or the action is there to be used. */
  active?: boolean;
  /** For a setting, whose state is read out. */
  toggles?: boolean;
}

/** A square button beside a counter. */
export function CounterOptionButton({
  icon,
  label,
  onPress,
  active = true,
  toggles,
}: CounterOptionButtonProps) {
  return (
    <Pressable
      className={styles.option}
      background="var(--card-surface)"
      radius={15}
      aria-label={label}
      aria-pressed={toggles ? active : undefined}
      data-active={active}
      onPress={onPress}
    >
      <Icon name={icon} size={24} />
    </Pressable>
  );
}
