import type { CSSProperties } from "react";
import {
  fontSizeWord,
  sizeToSliderPosition,
  sliderLength,
  sliderPositionToSize,
} from "../font_settings/font_size_scale";
import styles from "./size_slider.module.css";

interface SizeSliderProps {
  label: string;
  /** A text size in pixels. */
  size: number;
  onChange: (size: number) => void;
  /** Draws the chosen part as a gradient. */
  colorful?: boolean;
}

/** The slider for the size of texts. */
export function SizeSlider({ label, size, onChange, colorful }: SizeSliderProps) {
  const position = Math.min(Math.max(sizeToSliderPosition(size), 0), sliderLength);
  // The handle's middle runs from half its width to half its width before the end.
  const share = `calc(7.5px + ${position / sliderLength} * (100% - 15px))`;
  return (
    <input
      className={styles.slider}
      style={{ "--share": share } as CSSProperties}
      data-colorful={colorful || undefined}
      type="range"
      min={0}
      max={sliderLength}
      step="any"
      value={position}
      aria-label={label}
      aria-valuetext={fontSizeWord(size)}
      onChange={(event) => onChange(sliderPositionToSize(event.target.valueAsNumber))}
    />
  );
}
