import type { CSSProperties } from "react";
import { FitText } from "./fit_text";
import { Icon, type IconName } from "./icon";
import { Pressable, type PressableProps } from "./pressable";
import styles from "./tool_button.module.css";

interface ToolButtonProps extends Omit<PressableProps, "children" | "color"> {
  icon: IconName;
  label: string;
  /** Marks a tool that is switched on. */
  active?: boolean;
  /** Shows that what it does is still under way. */
  busy?: boolean;
  iconSize?: number;
  fontSize?: number;
  weight?: number;
  /** The colour of icon and label. */
  color?: string;
  iconColor?: string;
  /** The icon's colour while the tool is switched on. */
  activeIconColor?: string;
  /** Puts the icon beside the label in place of above it. */
  horizontal?: boolean;
  height?: number;
}

/** One of several actions that stand side by side: an icon with its name under it. */
export function ToolButton({
  icon,
  label,
  active,
  busy,
  iconSize = 20,
  fontSize = 10,
  weight,
  color,
  iconColor,
  activeIconColor,
  horizontal,
  height = 75,
  radius = 20,
  disabled,
  ...pressable
}: ToolButtonProps) {
  return (
    <Pressable
      {...pressable}
      className={horizontal ? `${styles.tool} ${styles.horizontal}` : styles.tool}
      style={
        {
          minHeight: height,
          fontWeight: weight,
          color: active || disabled ? undefined : color,
          "--tool-active-icon": activeIconColor,
        } as CSSProperties
      }
      radius={radius}
      disabled={disabled}
      aria-pressed={active}
      aria-busy={busy}
    >
      <Icon name={icon} size={iconSize} color={active || disabled ? undefined : iconColor} />
      <FitText size={fontSize} smallest={8} lines={4}>
        {label}
      </FitText>
    </Pressable>
  );
}
