import { text } from "../../l10n/texts";

/** Text sizes that the user may choose, and the length of the slider that chooses them. */
const smallest = 8;
const largest = 30;
export const sliderLength = 130;

export const sizeToSliderPosition = (size: number): number =>
  ((size - smallest) / (largest - smallest)) * sliderLength;

export const sliderPositionToSize = (position: number): number =>
  (position * (largest - smallest)) / sliderLength + smallest;

/** The word for a text size, where a scale goes this far. */
export function fontSizeWord(size: number, range = largest - smallest): string {
  const above = size - 10;
  const step = range / 5;
  if (above >= 4 * step) return text("very_large");
  if (above >= 3 * step) return text("large");
  if (above >= 2 * step) return text("medium");
  if (above >= step) return text("small");
  return text("very_small");
}
