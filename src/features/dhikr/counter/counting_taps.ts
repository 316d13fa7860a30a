import type { CSSProperties, MouseEvent, PointerEvent } from "react";

/**
 * For an area that counts: each finger that is lifted counts, also while another one rests there or when it has slid a
 * little. A browser's click would lose those taps; it counts only where it comes from the keyboard or a screen reader.
 */
export function countingTaps(onTap: () => void) {
  return {
    style: { touchAction: "none" } satisfies CSSProperties,
    onPointerUp: (event: PointerEvent) => {
      if (event.button === 0) onTap();
    },
    onClick: (event: MouseEvent) => {
      if (event.detail === 0) onTap();
    },
  };
}
