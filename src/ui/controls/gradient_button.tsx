import styles from "./gradient_button.module.css";
import { Icon, type IconName } from "./icon";
import { inkOn } from "./ink_on";
import { Pressable, type PressableProps } from "./pressable";
import { Spinner } from "./spinner";

interface GradientButtonProps extends Omit<PressableProps, "children" | "background" | "splash"> {
  label: string;
  gradient?: string;
  /** The whole height, with the empty space above and below. It grows with a label of many lines. */
  height?: number;
  /** The empty space above and below the button. */
  margin?: number;
  icon?: IconName;
  iconSize?: number;
  /** Puts the icon after the label. */
  iconAtEnd?: boolean;
  fontSize?: number;
  /** Runs on a tap while the button is disabled, to say what is missing. */
  onDisabledPress?: () => void;
  /** Shows a turning ring in place of the label and takes no taps. */
  busy?: boolean;
  /** A soft edge in the page's colour, for a button that lies over a list. */
  shadow?: boolean;
  /** Stands in place of icon and label once there is nothing left to do; the button then takes no taps. */
  doneLabel?: string;
}

/** The wide button of a screen's main action. */
export function GradientButton({
  label,
  gradient = "var(--teal-gradient)",
  height = 70,
  margin = 10,
  radius = 20,
  icon,
  iconSize = 14,
  iconAtEnd,
  fontSize = 14,
  busy,
  shadow,
  doneLabel,
  disabled,
  onPress,
  onDisabledPress,
  ...pressable
}: GradientButtonProps) {
  const idle = busy || doneLabel !== undefined;
  const explains = disabled && onDisabledPress !== undefined;
  return (
    <div className={styles.frame} style={{ minHeight: height, paddingBlock: margin }}>
      <Pressable
        {...pressable}
        className={styles.button}
        style={{ fontSize, color: inkOn(gradient) }}
        background={gradient}
        splash="#ffffff3d"
        radius={radius}
        disabled={disabled && !explains}
        aria-label={busy ? label : undefined}
        aria-busy={busy}
        aria-disabled={idle || explains || undefined}
        data-faded={explains || undefined}
        data-shadow={shadow || undefined}
        data-icon-at-end={iconAtEnd || undefined}
        onPress={idle ? undefined : explains ? onDisabledPress : onPress}
      >
        {busy ? (
          <Spinner size={25} strokeWidth={4} turn={1.2} color="currentColor" />
        ) : (
          <>
            {icon && doneLabel === undefined && <Icon name={icon} size={iconSize} />}
            {doneLabel ?? label}
          </>
        )}
      </Pressable>
    </div>
  );
}
