import type { CSSProperties, MouseEvent, PointerEvent } from "react";

/**
 * For an area that counts: each finger that is lifted counts, also while another one rests there or when it has slid a
 * little. A browser's click would lose those taps; it counts only where it comes from the keyboard or a screen reader.
 * Buttons inside the area answer for themselves.
 */
export function countingTaps(onTap: () => void) {
  return {
    style: { touchAction: "none" } satisfies CSSProperties,
    onPointerUp: (event: PointerEvent) => {
      if (event.button === 0 && !isForButtonInside(event)) onTap();
    },
    onClick: (event: MouseEvent) => {
      if (event.detail === 0 && !isForButtonInside(event)) onTap();
    },
  };
}

function isForButtonInside({ target, currentTarget }: MouseEvent): boolean {
  const button = (target as Element).closest("button");
  return button !== null && button !== currentTarget;
}
