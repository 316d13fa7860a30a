import {
  fontSizeWord,
  sizeToSliderPosition,
  sliderLength,
  sliderPositionToSize,
} from "../font_settings/font_size_scale";
import { Slider } from "./slider";

interface SizeSliderProps {
  label: string;
  /** A text size in pixels. */
  size: number;
  onChange: (size: number) => void;
  /** Draws the chosen part as a gradient. */
  colorful?: boolean;
}

/** The slider for the size of texts. */
export const SizeSlider = ({ label, size, onChange, colorful }: SizeSliderProps) => (
  <Slider
    label={label}
    value={sizeToSliderPosition(size)}
    max={sliderLength}
    valueText={fontSizeWord(size)}
    onChange={(position) => onChange(sliderPositionToSize(position))}
    look={colorful ? "colorful" : undefined}
  />
);
