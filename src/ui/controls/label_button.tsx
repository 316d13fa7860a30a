import { Icon, type IconName } from "./icon";
import styles from "./label_button.module.css";
import { Pressable, type PressableProps } from "./pressable";

interface LabelButtonProps extends Omit<PressableProps, "children"> {
  label: string;
  icon?: IconName;
  iconSize?: number;
  iconColor?: string;
  /** Puts the icon after the label. */
  iconAtEnd?: boolean;
  /** Between icon and label. */
  gap?: number;
  fontSize?: number;
  /** The colour of the label. */
  color?: string;
  /** As in CSS. */
  border?: string;
  padding?: string;
  /** Colours a soft shadow under the button. */
  shadow?: string;
}

/** A small button with a word and, usually, an icon. */
export function LabelButton({
  label,
  icon,
  iconSize = 22,
  iconColor = "var(--icon-grey)",
  iconAtEnd,
  gap = 6,
  fontSize = 12,
  color,
  border,
  padding = "13px 6px",
  shadow,
  style,
  ...pressable
}: LabelButtonProps) {
  const look = {
    gap,
    fontSize,
    color,
    border,
    padding,
    boxShadow: shadow && `0 2px 6px 1px ${shadow}`,
    ...style,
  };
  return (
    <Pressable
      radius={12}
      {...pressable}
      className={styles.button}
      style={look}
      data-icon-at-end={iconAtEnd || undefined}
    >
      {icon && <Icon name={icon} size={iconSize} color={iconColor} />}
      <span>{label}</span>
    </Pressable>
  );
}
