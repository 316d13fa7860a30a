import { type MouseEvent, useRef } from "react";
import { opensKeyboard } from "../screen/opens_keyboard";
import { useRoute } from "../screen/route_context";

/**
 * What lies around a dialog or a sheet. A tap on it closes that, but neither the second tap of the one that opened it nor
 * one that puts the keyboard away, which would throw away what was typed.
 */
export function Barrier({ className, dismissible }: { className?: string; dismissible: boolean }) {
  const route = useRoute();
  const endsTyping = useRef(false);
  const close = ({ currentTarget }: MouseEvent) => {
    if (dismissible && !endsTyping.current && currentTarget.getAnimations().length === 0) route.close();
  };
  const touch = () => {
    endsTyping.current = opensKeyboard(document.activeElement);
  };
  // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: the keyboard has Escape
  return <div className={className} onPointerDown={touch} onClick={close} />;
}
