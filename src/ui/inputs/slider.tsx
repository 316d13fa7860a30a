import { type CSSProperties, useState } from "react";
import styles from "./slider.module.css";

interface SliderProps {
  label: string;
  /** From 0 to `max`. */
  value: number;
  max: number;
  /** What a screen reader says for the value. */
  valueText: string;
  /** Told of each value on the way. */
  onChange?: (value: number) => void;
  /** Told of the value on which the finger comes off. Until then the slider stays with the finger. */
  onChoose?: (value: number) => void;
  /** As far as this the track is marked as ready. */
  ready?: number;
  look?: "colorful" | "player";
  disabled?: boolean;
}

/** A line with a handle for a value between two ends. */
export function Slider({
  label,
  value,
  max,
  valueText,
  onChange,
  onChoose,
  ready = 0,
  look,
  disabled,
}: SliderProps) {
  const [held, setHeld] = useState<number>();
  const shown = Math.min(Math.max(held ?? value, 0), max);
  const style = { "--share": share(shown / max), "--ready-share": share(ready / max) } as CSSProperties;
  return (
    <input
      // React has no event of its own for the end of a drag.
      ref={(input) => {
        const choose = () => {
          setHeld(undefined);
          onChoose?.(input!.valueAsNumber);
        };
        input?.addEventListener("change", choose);
        return () => input?.removeEventListener("change", choose);
      }}
      className={styles.slider}
      style={style}
      data-look={look}
      type="range"
      min={0}
      max={max}
      step="any"
      value={shown}
      disabled={disabled}
      aria-label={label}
      aria-valuetext={valueText}
      onChange={({ target, nativeEvent }) => {
        // React also calls this at the end of a drag, when `choose` has had its turn.
        if (nativeEvent.type !== "input") return;
        if (onChoose) setHeld(target.valueAsNumber);
        onChange?.(target.valueAsNumber);
      }}
      onPointerCancel={() => setHeld(undefined)}
    />
  );
}

/** The handle's middle runs from half its width to half its width before the end. */
const share = (part: number) => `calc(var(--handle-size) / 2 + ${part || 0} * (100% - var(--handle-size)))`;
