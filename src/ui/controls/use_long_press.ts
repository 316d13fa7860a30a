import { type MouseEvent, type PointerEvent, useRef } from "react";

const holdTime = 500;

/** Handlers that run an action when a finger rests on the element; the tap that ends it then does nothing. */
export function useLongPress(onLongPress: (() => void) | undefined, onTap: () => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** Whether the finger has run it. */
  const done = useRef(false);
  const release = () => clearTimeout(timer.current);
  return {
    onPointerDown({ button }: PointerEvent) {
      done.current = false;
      if (!onLongPress || button !== 0) return;
      timer.current = setTimeout(() => {
        done.current = true;
        onLongPress();
      }, holdTime);
    },
    onPointerUp: release,
    onPointerCancel: release,
    onPointerLeave: release,
    /**
     * The browser's own sign for it, which a mouse and a keyboard give as well. Its menu, such as the one for pictures,
     * would take the finger from whatever it is doing.
     */
    onContextMenu(event: MouseEvent) {
      event.preventDefault();
      if (!onLongPress) return;
      release();
      if (!done.current) onLongPress();
    },
    onClick() {
      release();
      if (!done.current) onTap();
      done.current = false;
    },
  };
}
