import { type ComponentProps, type CSSProperties, type PointerEvent, useRef } from "react";
import styles from "./pressable.module.css";
import { useLongPress } from "./use_long_press";
import { useSingleRun } from "./use_single_run";

export interface PressableProps extends Omit<ComponentProps<"button">, "onClick" | "color"> {
  /** Runs once at a time: while the promise that it returns is open, taps do nothing. */
  onPress?: () => unknown;
  onLongPress?: () => void;
  background?: string;
  radius?: number;
  /** The colour that spreads from the finger. */
  splash?: string;
  /** Lies over the whole of its positioned parent, so that the parent can hold buttons of its own besides. */
  cover?: boolean;
}

/** The tap surface that every button, card and row is made of. */
export function Pressable({
  onPress,
  onLongPress,
  background,
  radius,
  splash,
  cover,
  className,
  style,
  disabled,
  children,
  ...button
}: PressableProps) {
  // A disabled button takes no clicks by itself, but it does take the finger.
  const { onPointerDown, onPointerCancel, ...gestures } = useLongPress(
    disabled ? undefined : onLongPress,
    useSingleRun(onPress),
  );
  const answering = useRef<Animation>(undefined);
  const look = { background, borderRadius: radius, "--press-splash": splash, ...style } as CSSProperties;
  return (
    <button
      type="button"
      {...button}
      className={[styles.pressable, cover && styles.cover, className].filter(Boolean).join(" ")}
      style={look}
      disabled={disabled}
      {...gestures}
      onPointerDown={(event) => {
        if (!disabled) answering.current = answerFinger(event);
        onPointerDown(event);
      }}
      onPointerCancel={() => {
        if (Number(answering.current?.currentTime) < scrollStart) answering.current?.cancel();
        onPointerCancel();
      }}
    >
      {children}
    </button>
  );
}

/** Milliseconds in which a finger that scrolls has moved. */
const scrollStart = 80;
const answer = { delay: scrollStart, duration: 380, easing: "ease-out" };

/**
 * Answers the finger: what is marked in the button as `data-yields` gives way a little, otherwise a colour spreads to the
 * button's edges. The browser moves this by itself, however busy the page is by then.
 */
function answerFinger({ currentTarget: button, clientX, clientY }: PointerEvent<HTMLElement>): Animation {
  const yielding = button.querySelector("[data-yields]");
  if (yielding) return yielding.animate({ scale: [1, 0.92, 1] }, answer);
  const box = button.getBoundingClientRect();
  const x = (clientX - box.left - box.width / 2) / 2;
  const y = (clientY - box.top - box.height / 2) / 2;
  return button.animate(
    [
      { transform: `translate(${x}px, ${y}px) scale(0.5)`, opacity: 0 },
      { transform: "translate(0, 0) scale(1)", opacity: 1, offset: 0.6 },
      { transform: "translate(0, 0) scale(1)", opacity: 0 },
    ],
    { ...answer, pseudoElement: "::after" },
  );
}
