/** A browser's own bars come and go as well, but none is this high. */
const leastKeyboard = 120;

/** The height of the window without a keyboard, for each of its widths. */
const fullHeights = new Map<number, number>();

function measureKeyboard(): number {
  const { height, scale } = window.visualViewport ?? { height: innerHeight, scale: 1 };
  const free = height * scale;
  const full = Math.max(free, fullHeights.get(innerWidth) ?? 0);
  fullHeights.set(innerWidth, full);
  return full - free < leastKeyboard ? 0 : full - free;
}

/** Tells how much of the screen the phone's keyboard takes, each time that this changes. Gives what ends that. */
export function followKeyboard(listener: (height: number) => void): () => void {
  const measure = () => listener(measureKeyboard());
  measure();
  const view = window.visualViewport ?? window;
  view.addEventListener("resize", measure);
  return () => view.removeEventListener("resize", measure);
}
