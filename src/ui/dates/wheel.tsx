import { type KeyboardEvent, useLayoutEffect, useRef } from "react";
import styles from "./wheel.module.css";

interface WheelProps {
  label: string;
  /** The wheel shows the numbers from 0 up to this one. */
  count: number;
  value: number;
  onChange: (value: number) => void;
}

const itemHeight = 50;
const keySteps = new Map([
  ["ArrowUp", -1],
  ["ArrowDown", 1],
  ["PageUp", -5],
  ["PageDown", 5],
  ["Home", Number.NEGATIVE_INFINITY],
  ["End", Number.POSITIVE_INFINITY],
]);

/** A wheel of numbers that a finger turns; the one in its middle is chosen. */
export function Wheel({ label, count, value, onChange }: WheelProps) {
  const wheel = useRef<HTMLDivElement>(null);
  const initial = useRef(value);
  useLayoutEffect(() => {
    wheel.current!.scrollTop = initial.current * itemHeight;
  }, []);

  const turnTo = (number: number) => {
    const top = Math.min(Math.max(number, 0), count - 1) * itemHeight;
    wheel.current!.scrollTo({ top, behavior: "smooth" });
  };
  const turnByKey = (event: KeyboardEvent) => {
    const step = keySteps.get(event.key);
    if (step === undefined) return;
    event.preventDefault();
    turnTo(value + step);
  };
  return (
    <div
      ref={wheel}
      className={styles.wheel}
      role="spinbutton"
      tabIndex={0}
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={count - 1}
      aria-valuenow={value}
      onKeyDown={turnByKey}
      onScroll={({ currentTarget }) => {
        const centred = Math.min(Math.max(Math.round(currentTarget.scrollTop / itemHeight), 0), count - 1);
        if (centred !== value) onChange(centred);
      }}
    >
      {Array.from({ length: count }, (_, number) => (
        <div
          key={number}
          className={styles.item}
          data-chosen={number === value || undefined}
          onPointerUp={() => turnTo(number)}
        >
          {String(number).padStart(2, "0")}
        </div>
      ))}
    </div>
  );
}
