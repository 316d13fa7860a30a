import type { MouseEvent } from "react";
import { useRoute } from "../screen/route_context";

/** What lies around a dialog or a sheet. A tap on it closes that, but not the second tap of the one that opened it. */
export function Barrier({ className, dismissible }: { className?: string; dismissible: boolean }) {
  const route = useRoute();
  const close = ({ currentTarget }: MouseEvent) => {
    if (dismissible && currentTarget.getAnimations().length === 0) route.close();
  };
  // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: the keyboard has Escape
  return <div className={className} onClick={close} />;
}
