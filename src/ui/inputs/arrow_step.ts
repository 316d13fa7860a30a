import type { KeyboardEvent } from "react";

/** 1 for the arrow key that leads on in the reading direction, -1 for the one that leads back, 0 for any other key. */
export function arrowStep({ key, currentTarget }: KeyboardEvent<Element>): number {
  if (key !== "ArrowLeft" && key !== "ArrowRight") return 0;
  const onwards = getComputedStyle(currentTarget).direction === "rtl" ? "ArrowLeft" : "ArrowRight";
  return key === onwards ? 1 : -1;
}
