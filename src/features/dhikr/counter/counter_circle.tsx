import { type ReactNode, type Ref, useImperativeHandle, useRef } from "react";
import { Icon } from "../../../ui/controls/icon";
import styles from "./counter_circle.module.css";
import { countingTaps } from "./counting_taps";

export interface CounterCircleHandle {
  /** Sends the rings outwards, unless they are on their way. */
  ripple(): void;
}

interface CounterCircleProps {
  ref?: Ref<CounterCircleHandle>;
  /** What a screen reader says for a tap. */
  label: string;
  onTap: () => void;
  disabled?: boolean;
  /** Stands on the button in place of the tapping hand. */
  children?: ReactNode;
  /** Lies over the circle, such as a play button or a ring of progress. */
  overlay?: ReactNode;
  variant?: "dhikr" | "campaign";
}

/** From the widest line to the thinnest, which goes farthest. */
const rings = [
  { width: 12, scale: 1.5 },
  { width: 8, scale: 2 },
  { width: 4, scale: 2.5 },
  { width: 2, scale: 3 },
  { width: 1, scale: 3.5 },
];

/** The round button that counts. */
export function CounterCircle({
  ref,
  label,
  onTap,
  disabled,
  children,
  overlay,
  variant = "dhikr",
}: CounterCircleProps) {
  const circle = useRef<HTMLDivElement>(null);
  useImperativeHandle(ref, () => ({ ripple: () => circle.current?.setAttribute("data-ripples", "") }), []);
  const { style, ...taps } = countingTaps(onTap);
  return (
    <div
      ref={circle}
      className={styles.circle}
      data-variant={variant}
      onAnimationEnd={() => circle.current?.removeAttribute("data-ripples")}
    >
      {rings.map(({ width, scale }) => (
        <span
          key={width}
          className={styles.ring}
          style={{ "--width": `${width}px`, "--scale": scale } as object}
        />
      ))}
      <span className={styles.disc} />
      <button
        type="button"
        className={styles.button}
        style={style}
        aria-label={label}
        disabled={disabled}
        {...taps}
      >
        {children ?? <Icon name="tap" size={50} />}
      </button>
      {overlay}
    </div>
  );
}
