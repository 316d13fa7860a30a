import { text } from "../../../../l10n/texts";

/** The windows with an exegesis and the like have texts from this size on, in pixels. */
export const smallestTafsirFont = 10;

export function tafsirFontWord(size: number): string {
  const words = ["very_small", "small", "medium", "large", "very_large"] as const;
  const step = Math.trunc((size - smallestTafsirFont) / 4);
  return text(words[Math.min(Math.max(step, 0), words.length - 1)]!);
}

/** The Quran's pace is called quick sooner than that of other texts. */
export const speedWord = (speed: number): string => text(speed < 4 ? "slow" : speed < 7 ? "medium" : "quick");
