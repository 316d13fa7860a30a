import { type MouseEvent, type PointerEvent, useRef } from "react";

const holdTime = 500;

/** Handlers that run an action when a finger rests on the element; the tap that ends it then does nothing. */
export function useLongPress(onLongPress: (() => void) | undefined, onTap: () => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const done = useRef(false);
  const release = () => clearTimeout(timer.current);
  const run = () => {
    if (!done.current) onLongPress?.();
    done.current = true;
  };
  return {
    onPointerDown({ button }: PointerEvent) {
      done.current = false;
      if (onLongPress && button === 0) timer.current = setTimeout(run, holdTime);
    },
    onPointerUp: release,
    onPointerCancel: release,
    onPointerLeave: release,
    /** The browser's own sign for it, which a mouse and a keyboard give as well. */
    onContextMenu(event: MouseEvent) {
      if (!onLongPress) return;
      event.preventDefault();
      release();
      run();
    },
    onClick() {
      release();
      if (!done.current) onTap();
      done.current = false;
    },
  };
}
